#include "app/developer/cheats/CheatPages.h"

#include "app/developer/cheats/system/CheatConfigsDialogController.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/dialogs/DialogsManager.h"

#include <algorithm>

// The row of one document: its name, and a button with its version.
class ConfigCheatPanel : public Component
{
public:
    void Setup(const std::string& configName, const std::string& configVersion, Callback<std::string> onClick)
    {
        CheatRows(GetNode()).Action(configName, configName, configVersion, [=] { onClick(configName); });
        GetNode().FindInSubtree<Label>()->SetFit(TextFit::Ellipsis);
        GetNode().FindInSubtree<Label>()->GetNode().SetPlace(Place::Fill(0, 0, VersionWidth + 16, 0));
        GetNode().FindInSubtree<Button>()->GetNode().SetSize({VersionWidth, 96});
    }

private:
    static constexpr float VersionWidth = 168;
};

class ConfigsCheatView : public CheatsView<DialogsManager, RemoteConfigService>
{
public:
    void Initialize() override
    {
        Node& remote = Rows().Group("Remote");
        CheatRows(remote).Heading("Remote");
        Node& local = Rows().Group("Local");
        CheatRows(local).Heading("Local");
        std::vector<std::string> names = Use<RemoteConfigService>().RegisteredConfigs().Keys();
        std::ranges::sort(names);
        for (const std::string& name : names)
        {
            const IJsonConfig& config = Config(name);
            CheatRows(config.IsLocal() ? local : remote)
                .Group("ConfigCheatPanel")
                .Add<ConfigCheatPanel>()
                .Setup(
                    name, config.Version() ? config.Version()->ToString() : "-",
                    {this, &ConfigsCheatView::OnConfigClick});
        }
        // Hides the group if it contains only its heading.
        remote.SetActive(remote.Children().size() > 1);
    }

private:
    const IJsonConfig& Config(const std::string& name) const
    {
        return *Use<RemoteConfigService>().RegisteredConfigs().At(name);
    }

    void OnConfigClick(const std::string& name)
    {
        Use<DialogsManager>().ShowDialog<CheatConfigsDialogController>().Setup(name, Config(name).JsonText());
    }
};

void AddConfigsCheats(CheatDialogPage& page)
{
    page.AddView<ConfigsCheatView>("Documents and their versions");
}
