#include "app/developer/cheats/CheatDialogController.h"

#include "engine/layout/SafeArea.h"
#include "game/events/machine/EventMachineController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"

void FillScreen(BaseDialogController& dialog)
{
    Node& panel = dialog.Panel();
    panel.SetParent(panel.Parent()->AddNode("SafeArea").Add<SafeAreaFitter>().GetNode());
    panel.KeepNewParent();
    panel.SetPlace(Place::Fill(16, 32, 16, 24));
}

CheatDialogController& CheatDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CheatDialogController>(parent, {.Title = "Developer", .ClosesOnBackgroundClick = false});
    FillScreen(dialog);
    Dropdown& pages = AddDropdown(dialog.Panel(), Place::TopRow(112, DialogHeadHeight + 16, 32, 32));
    pages.GetNode().SetName("Pages");
    Node& area = dialog.Panel().AddNode("PageArea", Place::Fill(32, DialogHeadHeight + 144, 32, 36));
    dialog._cheatDialogPageController = area.Add<CheatDialogPageController>(pages);
    dialog.AddPages();
    return dialog;
}

void CheatDialogController::AddPages()
{
    CheatDialogPageController& pages = *_cheatDialogPageController;
    AddPlayerCheats(pages.AddPage("Player"));
    AddRewardsCheats(pages.AddPage("Rewards"));
    AddShopCheats(pages.AddPage("Shop"));
    AddPlayCheats(pages.AddPage("Play"));
    _scheduledViews = AddEventsCheats(pages.AddPage("Events"));
    AddQuestsCheats(pages.AddPage("Quests"));
    AddTournamentCheats(pages.AddPage("Tournament"));
    AddAdsCheats(pages.AddPage("Ads"));
    AddReportsCheats(pages.AddPage("Reports"));
    AddRemindersCheats(pages.AddPage("Reminders"));
    AddSystemCheats(pages.AddPage("System"));
    AddConfigsCheats(pages.AddPage("Configs"));
    AddAutoPlayCheats(pages.AddPage("Auto-play"));
}

void CheatDialogController::OnInitialize()
{
    Super::OnInitialize();
    for (const auto& view : _systemCheatViews)
        Guarded("cheat view", [&] { view->Initialize(); });
    _cheatDialogPageController->InitializePages();
}

void CheatDialogController::OnSetup()
{
    Super::OnSetup();
    _cheatDialogPageController->SetupPages();
    for (const auto& [type, view] : _scheduledViews)
        view->SetActive(_eventMachineController->Controller(type) != nullptr);
}

bool CheatPanelSettingsFeature::IsAvailable() const
{
    return _config.IsCheatPanelEnabled();
}

void CheatPanelSettingsFeature::Open()
{
    _dialogs.ShowDialog<CheatDialogController>();
}
