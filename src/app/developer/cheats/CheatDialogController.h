#pragma once

#include "app/developer/cheats/CheatPages.h"
#include "game/profile/settings/ISettingsFeature.h"
#include "kit/dialogs/BaseDialogController.h"

class EventMachineController;
class RemoteConfigService;

// The developers' panel: pages of views that read and set the state of every feature. Its labels are not translated.
class CheatDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static CheatDialogController& Build(Node& parent);

    void OnInitialize() override;
    void OnSetup() override;

private:
    void AddPages();

    // The views in the frame of the panel, which belong to no page.
    std::vector<Ref<ICheatsView>> _systemCheatViews;
    Ref<CheatDialogPageController> _cheatDialogPageController;
    ScheduledCheatViews _scheduledViews;
    Service<EventMachineController> _eventMachineController;
};

// Opens the panel when the version in the settings is tapped. There is no other way to open it.
class CheatPanelSettingsFeature : public Object, public ISettingsFeature
{
public:
    CheatPanelSettingsFeature(DialogsManager& dialogs, const RemoteConfigService& config)
        : _dialogs(dialogs),
          _config(config)
    {
    }

    SettingsFeatureType Type() const override { return SettingsFeatureType::CheatPanel; }
    bool IsAvailable() const override;
    void Open() override;

private:
    DialogsManager& _dialogs;
    const RemoteConfigService& _config;
};

// Enlarges the dialog's panel to the whole safe area of the screen.
void FillScreen(BaseDialogController& dialog);
