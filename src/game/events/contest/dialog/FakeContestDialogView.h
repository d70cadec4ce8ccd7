#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/contest/FakeContestEventController.h"
#include "game/rewards/chests/ChestLook.h"
#include "kit/widgets/Shapes.h"

class Button;
class ProgressBar;

// How full the bar is, from 0 to 1. The first chest is at the middle of the bar, the second at its end.
float ContestBarFill(int score, int firstChestScore, int secondChestScore);

// Everything in the regatta's dialog except the lanes: time or place, the bar with its chests, and the winner's prize.
class FakeContestDialogView : public Component
{
public:
    static FakeContestDialogView& AddTo(Node& panel);

    static const ChestLook& LookOf(ContestPrize prize);
    Node& ChestOf(ContestPrize prize) const { return *_prizes[size_t(prize)].Holder; }
    Node& MainPrizeTransform() const { return *_laurel; }
    Button& InfoButton() const { return *_button; }

    void UpdateView(int playerProgress, bool isExpired);
    void SetProgress(int progress);
    // Ticks off the chests that the player has got.
    void SetChestsDone();
    // The chest swells and gets its tick.
    Sequence AnimatePrizeDone(ContestPrize prize);
    void SetTimerVisible(bool isVisible);
    void SetPositionTextVisible(bool isVisible, int place);
    void OnTimerEnd(int place);
    void OnReset();

private:
    struct PrizeParts
    {
        Ref<Node> Holder;
        Ref<Image> Chest;
        Ref<Node> DoneImage;
        Ref<Label> Threshold;
    };

    void AddPrize(ContestPrize prize, Node& parent, const Place& place);
    void SetPrizeDone(ContestPrize prize, bool isDone);

    Service<const FakeContestEventController> _contest;
    Ref<Button> _button;
    Ref<Node> _timerObject;
    Ref<Label> _positionText;
    Ref<ProgressBar> _bar;
    Ref<Label> _headline;
    Ref<Node> _laurel;
    std::array<PrizeParts, 3> _prizes;
};
