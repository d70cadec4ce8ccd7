#pragma once

#include "game/events/buttons/EventScheduleButton.h"

class EffectsPool;
class FakeContestEventController;
class FakeContestPlayerSettings;
class PlaceArrowAnimator;

// What all buttons of the regatta have in common. A button needs a connection only if its node has a
// CheckInternetConnectionComponent.
class BaseFakeContestButtonView : public BaseEventScheduleButtonView
{
public:
    void ShowUnlocked() override;
    void ShowEventDialog() override;
    // Shows the number of collected buoys on the chip, except on the main menu, where the chip shows the time.
    void UpdateCounter();
    void OnEnable() override;

protected:
    bool IsOnline() const;
    FakeContestEventController& Contest() const { return *_eventController; }

private:
    Service<FakeContestEventController> _eventController;
};

// The button in a level, to which the buoys fly.
class FakeContestGameScreenButtonView : public BaseFakeContestButtonView
{
public:
    Node& TransformToAnimate() const { return GetNode(); }
    void PlayParticle();

private:
    Service<EffectsPool> _effects;
};

// The button on the main menu and on the final screen. It also shows the player's place.
class FakeContestMainScreenButtonView : public BaseFakeContestButtonView
{
public:
    // Call it after LayOut.
    void AddPlacePane();

    // Allows the button to show a new place. Off until the player can see the arrow, and again once the button is
    // hidden.
    void SetCanUpdatePlace(bool canUpdatePlace) { _canUpdatePlace = canUpdatePlace; }
    void ShowUnlocked() override;
    // True when a chest is due and no required connection is missing.
    bool HasFinalScreenAction() const override;
    Task<> DoFinalScreenAction() override;
    void OnUpdate(float seconds) override;
    void OnDisable() override { _canUpdatePlace = false; }

private:
    void UpdatePlace();
    void ShowPlace(int place);

    Service<FakeContestPlayerSettings> _settings;
    Ref<Chip> _placePane;
    Ref<PlaceArrowAnimator> _arrowAnimator;
    bool _canUpdatePlace = false;
    // Seconds until the button checks the race again.
    float _time = 0;
};
