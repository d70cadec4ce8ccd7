#include "game/teams/TeamsDialogController.h"

#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/teams/chat/ChatTeamPageController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/pages/CreateTeamPageController.h"
#include "game/teams/pages/FindTeamPageController.h"
#include "game/teams/pages/JoinTeamPageController.h"
#include "game/teams/pages/MembersTeamPageController.h"
#include "game/teams/pages/TeamPageHeaderView.h"
#include "game/teams/TeamNotices.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/teams/TeamTabController.h"
#include "game/teams/TeamWaitSign.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
void AddTeamsBackground(Node& parent)
{
    Node& background = parent.AddNode("Ground");
    background.SetCachedAsPicture(true);
    AddImage(background, Place::Fill(), "scenes/ground-quiet");
    AddImage(background, Place::BottomRow(360), "scenes/waves", Colors::ChatWaves[0]);
    AddImage(background, Place::BottomRow(300, 0, -60, -60), "scenes/waves", Colors::ChatWaves[1]);
}
}

TeamsDialogController& TeamsDialogController::Build(Node& parent)
{
    auto& dialog = AddScreenDialog<TeamsDialogController>(parent);
    dialog.SetSounds(AudioName::TeamsDialogOpen, AudioName::DialogOut);
    AddTeamsBackground(dialog.Panel());

    Node& screen = dialog.Panel().AddNode("Screen");
    screen.Add<SafeAreaFitter>();
    dialog._header = TeamPageHeaderView::Build(screen);
    dialog.AddCloseButton(AddBackButton(screen, "CloseButton"));

    Node& tabs = screen.AddNode("Tabs");
    Node& pages = screen.AddNode("Pages");
    // On top of the pages, because these change while a counter is shown.
    dialog._coins = AddHideableCoinsCountView(screen, TeamPageTop + 16);
    dialog._coins->OnShowSound = AudioName::TeamsCoinsCounterIn;
    dialog._coins->OnHideSound = AudioName::TeamsCoinsCounterOut;
    auto& bag = AddHideableInventoryButton(screen, TeamPageTop + 16);

    screen.AddNode("WaitSign", Place::Top({280, 120}, TeamPageTop + 16)).Add<TeamWaitSign>();

    auto& join = JoinTeamPageController::Build(pages);
    auto& find = FindTeamPageController::Build(pages);
    auto& create = CreateTeamPageController::Build(pages, *dialog._coins);
    auto& chat = ChatTeamPageController::Build(pages, *dialog._coins, bag);
    auto& members = MembersTeamPageController::Build(pages);
    dialog._pages = {join, find, create, chat, members};
    dialog._tabControllerNoTeam = TeamTabGroupController::Build(
        tabs, {{TeamTabType::Join, &join}, {TeamTabType::Find, &find}, {TeamTabType::Create, &create}});
    dialog._tabControllerHasTeam = TeamTabGroupController::Build(
        tabs, {{TeamTabType::Chat, &chat}, {TeamTabType::Members, &members}, {TeamTabType::Find, &find}});
    return dialog;
}

void TeamsDialogController::OnSetup()
{
    Super::OnSetup();
    _analytics->TrackTeamsScreenOpen();
    _teams->OnTeamStatusChangedEvent.Add(this, &TeamsDialogController::OnTeamStatusChanged);
    _teams->OnTeamDocumentChangedEvent.Add(this, [](TeamsDialogController& self) { self._header->UpdateView(); });
    ShowTabs(_teams->HasTeam());
}

void TeamsDialogController::OnReset()
{
    Super::OnReset();
    _teams->OnTeamStatusChangedEvent.RemoveAll(this);
    _teams->OnTeamDocumentChangedEvent.RemoveAll(this);
    ResetPages();
    _coins->Hide(false);
    GetNode().FindInSubtree<HideableInventoryButtonView>()->Hide(false);
}

void TeamsDialogController::OnDialogAnimationComplete()
{
    if (!_settings->IsTeamsTutorialDialogShown)
        ShowTutorialDialog();
    else if (_settings->NeedToShowKickWarningDialog)
        ShowKickWarningDialog();
}

void TeamsDialogController::OnTeamStatusChanged(bool hasTeam)
{
    if (!hasTeam && _settings->NeedToShowKickWarningDialog && IsOpened())
        ShowKickWarningDialog();
    ShowTabs(hasTeam);
}

void TeamsDialogController::ShowTabs(bool hasTeam)
{
    ResetPages();
    _header->Setup(*_teams);
    (hasTeam ? _tabControllerHasTeam : _tabControllerNoTeam)->SetTabGroupActive(true);
}

void TeamsDialogController::ResetPages()
{
    _tabControllerNoTeam->SetTabGroupActive(false);
    _tabControllerHasTeam->SetTabGroupActive(false);
    for (const auto& page : _pages)
        if (page->IsSetUp())
            page->ResetPage();
}

void TeamsDialogController::ShowTutorialDialog()
{
    Dialogs().ShowDialog<TeamsTutorialDialogController>();
    _settings->IsTeamsTutorialDialogShown = true;
}

void TeamsDialogController::ShowKickWarningDialog()
{
    _settings->NeedToShowKickWarningDialog = false;
    _notices->WarnOfRemoval();
}

TeamsTutorialDialogController& TeamsTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<TeamsTutorialDialogController>(parent, {.Title = "Teams.Title", .Height = 1060});
    float top = 208;
    const auto addLine = [&](const char* icon, Color tile, const char* text) -> Image&
    {
        Node& line = dialog.Panel().AddNode("Line", Place::TopRow(176, std::exchange(top, top + 200), 56, 48));
        AddLabel(line, Place::Fill(200, 0, 0, 0), Style::Body, text, Colors::Ink, AlignX::Left)
            .SetFit(TextFit::Paragraph);
        return AddImage(
            AddImage(line, Place::Left({168, 168}), "panels/plain", tile).GetNode(), Place::Center({120, 120}), icon);
    };
    addLine("icons/chat", Colors::TileWater, "Teams.Tutorial.Chat");
    dialog._generalHelpImage = addLine("icons/hint-seahorse", Colors::TileEvent, "Teams.Tutorial.Ask");
    addLine("icons/coin", Colors::TileReward, "Teams.Tutorial.Help");
    Button& ok = AddButton(dialog.Panel(), Place::Bottom({560, 136}, 64), Coral, "Common.Ok", {.Name = "OkButton"});
    dialog.AddCloseButton(ok);
    return dialog;
}

void TeamsTutorialDialogController::OnSetup()
{
    Super::OnSetup();
    _analytics->TrackTeamsTutorialDialogOpen();
    _generalHelpImage->SetPicture(InventoryItemsSpriteConfig::GetSpriteOrNone(_teams->Config().HelpRequestItemType));
}
