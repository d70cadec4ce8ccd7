#pragma once

#include "base/enums/Enum.h"
#include "engine/nodes/Component.h"

class AppAnalytics;
class Label;
class SoundManager;
class TeamDialogPageControllerBase;
class Toggle;

ENUM(TeamTabType, Join = 0, Create = 1, Chat = 2, Members = 3, Find = 4)

// A tab that shows one page.
class TeamTabController : public Component
{
public:
    static TeamTabController& Build(
        Node& parent, const Place& place, TeamTabType type, TeamDialogPageControllerBase& page);

    void MySetup();
    void MyReset();
    void Select();

private:
    void OnToggleChanged(bool isOn);
    void UpdateLook();

    Service<SoundManager> _soundManager;
    Service<AppAnalytics> _analytics;
    Ref<Toggle> _toggle;
    Ref<TeamDialogPageControllerBase> _page;
    Ref<Node> _pill;
    Ref<Label> _label;
    TeamTabType _type = TeamTabType::Join;
};

// A row of tabs below the header. The first one is selected when the row is shown.
class TeamTabGroupController : public Component
{
public:
    static TeamTabGroupController& Build(
        Node& parent, const std::vector<std::pair<TeamTabType, TeamDialogPageControllerBase*>>& tabs);

    void SetTabGroupActive(bool isActive);

private:
    std::vector<Ref<TeamTabController>> _teamTabControllers;
};
