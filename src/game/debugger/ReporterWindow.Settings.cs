/*
 * Keeps the page's choices in the engine's settings, under the prefix and the name of the field.
 * ReadSettings runs in Initialize and WriteSettings in Shutdown, so a change in between lives in
 * the fields alone. EachFlag hands out flags by reference, so that one list serves reading as well
 * as writing.
 */
namespace GameFrame.Debugger;

// What the page keeps from run to run.
public sealed partial class ReporterWindow
{
    /// <summary>
    /// Needed because Action can't take its argument by reference, and Read must assign the field
    /// itself.
    /// </summary>
    delegate void FlagVisitor(string name, ref bool flag);

    /// <summary>
    /// The rest of a key comes from nameof, so renaming a field also changes its key, and the value
    /// saved under the old one is no longer found.
    /// </summary>
    const string Key = "Reporter_";

    ReportView currentView = ReportView.Logs;
    bool collapse, clearOnNewSceneLoaded, showTime, showScene, showMemory, showFps, showGraph;
    bool showLog = true, showWarning = true, showError = true;
    bool showClearOnNewSceneLoadedButton = true, showTimeButton = true, showSceneButton = true, showMemButton = true;
    bool showFpsButton = true, showSearchText = true, showCopyButton = true, showSaveButton = true;
    string filterText = "";

    static SavedValues Store => Engine.Current.Settings;

    void ReadSettings()
    {
        // The field's initial value is handed in as the fallback, so the defaults are those of the
        // declarations.
        currentView = (ReportView)Store.GetInt(Key + nameof(currentView), (int)currentView);
        filterText = Store.GetText(Key + nameof(filterText));
        EachFlag(Read);
        Read(nameof(collapse), ref collapse);
        Read(nameof(showCopyButton), ref showCopyButton);
        Read(nameof(showSaveButton), ref showSaveButton);
    }

    void WriteSettings()
    {
        Store.Set(Key + nameof(currentView), (int)currentView);
        Store.Set(Key + nameof(filterText), filterText);
        Store.Set(Key + nameof(show), show ? 1 : 0);
        Store.Set(Key + nameof(size), size.X);
        EachFlag(static (string name, ref bool flag) => Store.Set(Key + name, flag ? 1 : 0));
        Store.Save();
    }

    /// <summary>
    /// The flag is its own fallback: without a saved value, true becomes 1 and then true again. A
    /// saved number other than 1 means false.
    /// </summary>
    static void Read(string name, ref bool flag) => flag = Store.GetInt(Key + name, flag ? 1 : 0) == 1;

    /// <summary>
    /// A flag added here is both restored and saved; its name must be that of the field, as for the
    /// others.
    /// </summary>
    void EachFlag(FlagVisitor visit)
    {
        visit(nameof(clearOnNewSceneLoaded), ref clearOnNewSceneLoaded);
        visit(nameof(showTime), ref showTime);
        visit(nameof(showScene), ref showScene);
        visit(nameof(showMemory), ref showMemory);
        visit(nameof(showFps), ref showFps);
        visit(nameof(showGraph), ref showGraph);
        visit(nameof(showLog), ref showLog);
        visit(nameof(showWarning), ref showWarning);
        visit(nameof(showError), ref showError);
        visit(nameof(showClearOnNewSceneLoadedButton), ref showClearOnNewSceneLoadedButton);
        visit(nameof(showTimeButton), ref showTimeButton);
        visit(nameof(showSceneButton), ref showSceneButton);
        visit(nameof(showMemButton), ref showMemButton);
        visit(nameof(showFpsButton), ref showFpsButton);
        visit(nameof(showSearchText), ref showSearchText);
    }
}
