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

    // Shows the button at once, unless the event is over or has no button here.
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

// The button in a level, to which the items fly.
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

// The button on the main menu, where it also invites the player, and on the final screen.
class CustomEventMainMenuButtonView : public BaseCustomEventButtonView
{
public:
    bool CanBeShown() const override;
    void ShowEventDialog() override;
    // The final screen of the first level after the event's end shows the closed market.
    bool HasFinalScreenAction() const override;
    Task<> DoFinalScreenAction() override;

private:
    void DialogOnOnClosed();

    Service<GameRouterController> _router;
    Service<GameLevelController> _levels;
};
