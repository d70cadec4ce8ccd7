#pragma once

#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class Image;
class Label;
class TournamentContentController;
class TournamentController;

// Shown instead of the tournament while the device is offline or no week is running. It counts down to the next week.
class TournamentComingSoonPaneView : public Component
{
public:
    static TournamentComingSoonPaneView& Build(Node& parent, Callback<> onBack);

    void UpdateState();
    void OnUpdate(float seconds) override;

private:
    Ref<Image> _icon;
    Ref<Label> _message;
    Service<TournamentController> _controller;
    float _timer = 0;
};

// The tab of the tournament.
class TournamentNavBarFrameContent : public NavBarFrameContent
{
public:
    using Super = NavBarFrameContent;

    static TournamentNavBarFrameContent& Build(Node& page, const NavBarTab& tab);
    void Construct();

    void ShowLocked(int unLockLevelId) override;
    void Unlock() override;

private:
    void ShowState();
    void OnBackButtonClick();

    Ref<TournamentContentController> _content;
    Ref<TournamentComingSoonPaneView> _statePane;
    Service<TournamentController> _tournamentController;
    Service<AppAnalytics> _analytics;
};
