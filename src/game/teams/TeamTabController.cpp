#include "game/teams/TeamTabController.h"

#include "engine/controls/Toggle.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/TeamDialogPageControllerBase.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

TeamTabController& TeamTabController::Build(
    Node& parent, const Place& place, TeamTabType type, TeamDialogPageControllerBase& page)
{
    Node& node = parent.AddNode(EnumName(type) + "Tab", place);
    auto& tab = node.Add<TeamTabController>();
    tab._type = type;
    tab._page = page;
    tab._toggle = node.Add<Toggle>();
    Image& pill = AddImage(node, Place::Fill(6, 6, 6, 6), "panels/plain-pill", Colors::Ocean);
    pill.SetCornerScale(1.3f);
    tab._pill = pill.GetNode();
    tab._label =
        AddLabel(node, Place::Fill(24, 0, 24, 0), Style::SmallButton, Phrase::Key("Teams.Tab." + EnumName(type)));
    tab.UpdateLook();
    return tab;
}

void TeamTabController::MySetup()
{
    _toggle->OnValueChanged.Add(this, &TeamTabController::OnToggleChanged);
}

void TeamTabController::MyReset()
{
    _toggle->OnValueChanged.RemoveAll(this);
    _page->SetPageActive(false);
}

void TeamTabController::Select()
{
    if (_toggle->IsOn())
        _page->SetPageActive(true);
    else
        _toggle->SetOn(true);
}

void TeamTabController::OnToggleChanged(bool isOn)
{
    constexpr std::array reportedNames{"enter_team", "create_team", "team_chat", "our_team", "search_team"};
    UpdateLook();
    _page->SetPageActive(isOn);
    if (!isOn)
        return;
    _soundManager->PlaySound(AudioName::TeamsTabSwitch);
    _analytics->TrackTeamsDialogTabChange(reportedNames.at(size_t(_type)));
}

void TeamTabController::UpdateLook()
{
    _pill->SetActive(_toggle->IsOn());
    _label->SetColor(_toggle->IsOn() ? Colors::White : Colors::TextOnSky);
}

TeamTabGroupController& TeamTabGroupController::Build(
    Node& parent, const std::vector<std::pair<TeamTabType, TeamDialogPageControllerBase*>>& tabs)
{
    constexpr Vec2 size{1000, 96};
    Image& track = AddImage(parent, Place::Top(size, 228), "panels/plain-pill", Colors::Divider);
    track.SetCornerScale(1.5f);
    Node& node = track.GetNode();
    node.SetName("TabGroup");
    auto& group = node.Add<TeamTabGroupController>();
    auto& toggles = node.Add<ToggleGroup>();
    const float width = size.X / float(tabs.size());
    for (float left = 0; const auto& [type, page] : tabs)
    {
        auto& tab = TeamTabController::Build(
            node, Place::Left({width, size.Y}, std::exchange(left, left + width)), type, *page);
        toggles.Add(*tab.Find<Toggle>());
        group._teamTabControllers.emplace_back(tab);
    }
    node.SetActive(false);
    return group;
}

void TeamTabGroupController::SetTabGroupActive(bool isActive)
{
    GetNode().SetActive(isActive);
    for (const auto& tab : _teamTabControllers)
        isActive ? tab->MySetup() : tab->MyReset();
    if (isActive)
        _teamTabControllers.front()->Select();
}
