using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Varnlake.Server;

namespace Varnlake.Host;

/// <summary>
/// Rows in an SQLite file. One thread makes all changes, as many at a time as wait for it: a disk takes hundreds of them as fast as one.
/// Nobody is answered before theirs is on the disk.
/// </summary>
public sealed class SqliteRows : IRows, IDisposable
{
    sealed record Job(string Name, Func<string?, string?> Change, TaskCompletionSource Done);

    const int MostAtOnce = 1000;

    readonly BlockingCollection<Job> jobs = [];
    readonly SqliteConnection database;
    readonly Thread worker;

    public SqliteRows(string path)
    {
        database = new SqliteConnection($"Data Source={path};Pooling=False");
        database.Open();
        Do("PRAGMA journal_mode = WAL");
        Do("PRAGMA synchronous = FULL");
        Do("CREATE TABLE IF NOT EXISTS rows (name TEXT PRIMARY KEY, text TEXT NOT NULL) WITHOUT ROWID");
        worker = new Thread(Work) { Name = nameof(SqliteRows) };
        worker.Start();
    }

    public Task Change(string name, Func<string?, string?> change)
    {
        var job = new Job(name, change, new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously));
        jobs.Add(job);
        return job.Done.Task;
    }

    /// <summary>What has been asked for is still done.</summary>
    public void Dispose()
    {
        jobs.CompleteAdding();
        worker.Join();
        database.Dispose();
    }

    void Work()
    {
        using var read = Command("SELECT text FROM rows WHERE name = $name");
        using var write = Command("INSERT INTO rows VALUES ($name, $text) ON CONFLICT DO UPDATE SET text = $text");
        using var delete = Command("DELETE FROM rows WHERE name = $name");
        foreach (var first in jobs.GetConsumingEnumerable())
        {
            List<Job> all = [first];
            while (all.Count < MostAtOnce && jobs.TryTake(out var next)) all.Add(next);
            MakeTogether(all, Make);
        }

        void Make(Job job)
        {
            read.Parameters["$name"].Value = write.Parameters["$name"].Value = delete.Parameters["$name"].Value = job.Name;
            var before = (string?)read.ExecuteScalar();
            var after = job.Change(before);
            if (after == before) return;
            write.Parameters["$text"].Value = after ?? "";
            (after == null ? delete : write).ExecuteNonQuery();
        }
    }

    void MakeTogether(List<Job> all, Action<Job> make)
    {
        List<Job> good = [];
        try
        {
            Do("BEGIN");
            foreach (var job in all)
            {
                try
                {
                    make(job);
                    good.Add(job);
                }
                // A change that fails has written nothing.
                catch (Exception error) when (error is not SqliteException) { job.Done.SetException(error); }
            }
            Do("COMMIT");
            foreach (var job in good) job.Done.SetResult();
        }
        catch (SqliteException error)
        {
            // A full disk, for example. None of them has happened.
            foreach (var job in all) job.Done.TrySetException(error);
            try { Do("ROLLBACK"); }
            catch (SqliteException) { }
        }
    }

    SqliteCommand Command(string text)
    {
        var command = database.CreateCommand();
        command.CommandText = text;
        command.Parameters.AddWithValue("$name", "");
        if (text.Contains("$text")) command.Parameters.AddWithValue("$text", "");
        return command;
    }

    void Do(string text)
    {
        using var command = database.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }
}
