#include "app/developer/cheats/CheatPages.h"

#include "ads/AdFormat.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/app/ForeignScreens.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/MaxExtraData.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "kit/widgets/panels/DialogPanel.h"

class AdsCheatsView : public CheatsView<AdsController>
{
public:
    void Initialize() override
    {
        Rows().Action("TestScreen", "Its debugger", "Open", [this] { Use<AdsController>().ShowTestScreen(); });
    }
};

// A banner has no result to ignore, so its switch changes nothing.
class AdsIgnoreCallbacksCheatsView : public CheatsView<Advertise>
{
public:
    explicit AdsIgnoreCallbacksCheatsView(AdFormat adFormat) : _adFormat(adFormat) {}

    void Initialize() override
    {
        Rows().Switch(
            EnumName(_adFormat), "Ignore its result", Use<Advertise>().GetIsIgnoreResultCallback(_adFormat),
            [this](bool isOn) { Use<Advertise>().SetIsIgnoreResultCallback(_adFormat, isOn); });
    }

private:
    AdFormat _adFormat;
};

// Stands in for the dashboard of the service that watches advertisements.
class AdQualityDashboard : public ForeignScreen
{
public:
    void Build(Node& root) override
    {
        Node& background = AddColorRect(root, Place::Fill(), Colors::Dim).GetNode();
        background.SetName("AdQualityDashboard");
        DialogPanel& panel = AddDialogPanel(background, {.Height = 480, .Title = "Ad quality"});
        AddParagraph(panel.GetNode(), Place::Fill(64, DialogHeadHeight, 64, 24), "No dashboard is connected");
        panel.Close()->GetNode().SetName("CloseButton");
        panel.Close()->OnClick.Add(this, &AdQualityDashboard::Close);
    }
};

class AppHarbrCheatsView : public CheatsView<ForeignScreens>
{
public:
    void Initialize() override
    {
        Rows().Action("Dashboard", "Its dashboard", "Open", [this] { ShowAppHarbrDebugScreen(); });
    }

private:
    void ShowAppHarbrDebugScreen() { Use<ForeignScreens>().RunForeignScreen(std::make_shared<AdQualityDashboard>()); }
};

class MaxExtraDataCheatView : public CheatsView<IAdExtraData>
{
public:
    void Initialize() override
    {
        _output = Rows().Output("Data");
        Rows().Action("Update", "", "Update", [this] { Update(); });
        Update();
    }

private:
    void Update() { _output->SetText(Use<IAdExtraData>().GetAllDataString()); }

    Ref<InputField> _output;
};

class AdRevenueCheatsView : public CheatsView<AnalyticsPlayerSettings>
{
public:
    void Initialize() override
    {
        Show(Rows().Field("Revenue", "In all", [this](InputField& field) { Apply(field); }));
    }

private:
    void Show(InputField& field) const { field.SetText(NumberText(Use<AnalyticsPlayerSettings>().RevenueTotal.Get())); }

    // If the text cannot be read, the field shows the stored total again.
    void Apply(InputField& field)
    {
        std::string text(Trim(field.Text()));
        if (text.ends_with('-') || text.ends_with('+'))
            std::rotate(text.begin(), text.end() - 1, text.end());
        if (const auto revenue = CheatInput::NumberWithComma(text))
            Use<AnalyticsPlayerSettings>().RevenueTotal = *revenue;
        Show(field);
    }
};

// The switch of one ad network, for a page that lists them.
class AppodealNetworkConfigView : public Component
{
public:
    void SetupView(bool isUse, const std::string& networkName, std::function<void(bool)> onToggleSwitched)
    {
        GetNode().DestroyChildren();
        CheatRows(GetNode()).Switch(networkName, networkName, isUse, std::move(onToggleSwitched));
    }
};

void AddAdsCheats(CheatDialogPage& page)
{
    page.AddView<AdsCheatsView>("Mediation");
    page.AddView<AdsIgnoreCallbacksCheatsView>("Video", AdFormat::Reward);
    page.AddView<AdsIgnoreCallbacksCheatsView>("Interstitial", AdFormat::Inter);
    page.AddView<AdsIgnoreCallbacksCheatsView>("Banner", AdFormat::Banner);
    page.AddView<AppHarbrCheatsView>("Ad quality");
    page.AddView<MaxExtraDataCheatView>("What advertisers know");
    page.AddView<AdRevenueCheatsView>("Revenue");
}
