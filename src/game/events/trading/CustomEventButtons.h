#pragma once

#include "game/events/buttons/EventScheduleButton.h"

class CustomEventEventController;
class EffectsPool;
class GameLevelController;
class GameRouterController;
class ICustomEventViewProvider;

// What the trading event's buttons have in common: the season's icon, and the number of trades that are ready.
class BaseCustomEventButtonView : public BaseEventScheduleButtonView
{
public:
    void Construct();

    // Shows it at once, if its event has a button here.
    void TryEnable();
    void ShowUnlocked() override;
    void ShowLocked(EventMachineMechanicType machineMechanicType, int unlockedLevelId) override;

protected:
    CustomEventEventController& Trading() const { return *_eventController; }

private:
    void UpdateHintState();

    Service<ICustomEventViewProvider> _viewProvider;
    Service<CustomEventEventController> _eventController;
};

// In a level: the items fly here.
class CustomEventGameScreenButtonView : public BaseCustomEventButtonView
{
public:
    bool CanBeShown() const override;
    void ShowEventDialog() override;
    Node& TransformToAnimate() const;
    void PlayParticle();

private:
    Service<EffectsPool> _effects;
};

// On the menu, where it invites, and on the final screen.
class CustomEventMainMenuButtonView : public BaseCustomEventButtonView
{
public:
    bool CanBeShown() const override;
    void ShowEventDialog() override;
    // The first level after the end shows the closed market.
    bool HasFinalScreenAction() const override;
    Task<> DoFinalScreenAction() override;

private:
    void DialogOnOnClosed();

    Service<GameRouterController> _router;
    Service<GameLevelController> _levels;
};
