#pragma once

#include "engine/tweens/Tween.h"
#include "game/events/buttons/EventScheduleButton.h"

class GameLevelController;
class GameRouterController;
class MarathonEventController;
class MarathonGameScreenButtonAnimator;
class MarathonPlayerSettings;
class SoundManager;

// The marathon's button on the main menu and on the final screen. Its badge shows how many rewards are waiting.
class MarathonMainScreenButtonView : public BaseEventScheduleButtonView
{
public:
    void Construct();

    void OnEnable() override { UpdateView(); }
    void ShowEventDialog() override;
    bool CanBeShown() const override;
    // True when the result is due, which is shown only once.
    bool HasFinalScreenAction() const override;
    Task<> DoFinalScreenAction() override;

private:
    void UpdateView();
    void OnJoined();

    Service<MarathonEventController> _eventController;
    Service<MarathonPlayerSettings> _settings;
    Service<GameRouterController> _router;
    Service<GameLevelController> _game;
};

// The marathon's button in the level: its chip counts the points.
class MarathonGameScreenButtonView : public BaseEventScheduleButtonView
{
public:
    void Construct();
    // Call it once, when the button is built.
    void ShowScoreOnChip();

    void OnEnable() override;
    // Shows the button after the player has joined in this level.
    void TryEnable();
    void ShowEventDialog() override;
    bool CanBeShown() const override;

private:
    void UpdatePlace();
    void OnCurrentScoreChanged(int delta, int current);

    Service<MarathonEventController> _eventController;
    Service<SoundManager> _soundManager;
    Ref<MarathonGameScreenButtonAnimator> _animator;
};
