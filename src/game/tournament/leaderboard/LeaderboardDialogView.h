#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

class Label;
class LocalizationUtils;
class MyDtTime;
class PlayerSettings;

// On the blue card: the period, how long it has run, and the player's trophies in it.
class LeaderboardDialogView : public Component
{
public:
    static LeaderboardDialogView& Build(Node& card);

    void UpdateView(int playerScore, bool isPeriodMonth);
    void AnimateInfoShow() { FadeTo(1, 0.1f); }
    void AnimateInfoHide() { FadeTo(0, 0); }
    void ResetInfoPane();

private:
    std::string DescribeDays(int days) const;
    void FadeTo(float opacity, float timePaneDelay);

    Ref<Node> _scorePane;
    Ref<Node> _timePane;
    Ref<Label> _periodText;
    Ref<Label> _timeText;
    Ref<Label> _playerScoreText;
    Ref<Node> _clockImage;
    Tween _fading;
    Service<const LocalizationUtils> _texts;
    Service<const MyDtTime> _time;
    Service<PlayerSettings> _player;
};
