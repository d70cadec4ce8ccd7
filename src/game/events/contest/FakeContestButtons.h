#pragma once

#include "game/events/buttons/EventScheduleButton.h"

class EffectsPool;
class FakeContestEventController;
class FakeContestPlayerSettings;
class PlaceArrowAnimator;

// What the regatta's buttons have in common. One needs a connection only when a CheckInternetConnectionComponent lies
// on its node.
class BaseFakeContestButtonView : public BaseEventScheduleButtonView
{
public:
    void ShowUnlocked() override;
    void ShowEventDialog() override;
    // The chip shows the player's buoys, except on the menu.
    void UpdateCounter();
    void OnEnable() override;

protected:
    bool IsOnline() const;
    FakeContestEventController& Contest() const { return *_eventController; }

private:
    Service<FakeContestEventController> _eventController;
};

// In a level: the buoys fly here.
class FakeContestGameScreenButtonView : public BaseFakeContestButtonView
{
public:
    Node& TransformToAnimate() const { return GetNode(); }
    void PlayParticle();

private:
    Service<EffectsPool> _effects;
};

// On the menu and on the final screen, with the player's place.
class FakeContestMainScreenButtonView : public BaseFakeContestButtonView
{
public:
    // Once the button is laid out.
    void AddPlacePane();

    // A new place is shown only while the player can see the arrow; hiding the button switches it off.
    void SetCanUpdatePlace(bool canUpdatePlace) { _canUpdatePlace = canUpdatePlace; }
    void ShowUnlocked() override;
    // A chest that is due.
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
    // Until the next look at the race.
    float _time = 0;
};
