using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

/// <summary>The few texts that tests read.</summary>
static class Words
{
    public const string Bundle = "data/config.engine3d";

    public static TextAsset Table => Package.Text("LanguageConfig", """
        {"Datas":[
            {"id":"Ui.Settings","en":"Settings","ja":"設定"},
            {"id":"WeakNetworkUI_Loading","en":"Loading","ja":"読み込み中"},
            {"id":"Lack of money","en":"Not enough\\ncoins","ja":"コイン不足"}
        ]}
        """);

    public static TextAsset Rude => Package.Text("SensitiveWordConfig", """{"words":["darn","heck"],"alone":["crab"]}""");
}
