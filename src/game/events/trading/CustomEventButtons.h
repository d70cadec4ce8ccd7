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
    using Super = BaseEventScheduleButtonView;

    void Construct(ICustomEventViewProvider& viewProvider, CustomEventEventController& eventController);

    // Shows it at once, if its event has a button here.
    void TryEnable();
    void ShowUnlocked() override;
    void ShowLocked(EventMachineMechanicType machineMechanicType, int unlockedLevelId) override;
    void DoFinalScreenAction(Callback<> onComplete) override { onComplete(); }

protected:
    CustomEventEventController& Trading() const { return *_eventController; }

private:
    void UpdateHintState();

    ICustomEventViewProvider* _viewProvider = nullptr;
    CustomEventEventController* _eventController = nullptr;
};

// In a level: the items fly here.
class CustomEventGameScreenButtonView : public BaseCustomEventButtonView
{
public:
    using Super = BaseCustomEventButtonView;

    void Construct(EffectsPool& effects);

    bool CanBeShown() const override;
    void ShowEventDialog() override;
    Node& TransformToAnimate() const;
    void PlayParticle();

private:
    EffectsPool* _effects = nullptr;
};

// On the menu, where it invites, and on the final screen.
class CustomEventMainMenuButtonView : public BaseCustomEventButtonView
{
public:
    using Super = BaseCustomEventButtonView;

    void Construct(GameRouterController& router, GameLevelController& levels)
    {
        _router = &router;
        _levels = &levels;
    }

    bool CanBeShown() const override;
    void ShowEventDialog() override;
    // The first level after the end shows the closed market.
    void DoFinalScreenAction(Callback<> onComplete) override;

private:
    void DialogOnOnClosed();

    GameRouterController* _router = nullptr;
    GameLevelController* _levels = nullptr;
};
