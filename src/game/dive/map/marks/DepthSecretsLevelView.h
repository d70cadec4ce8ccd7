#pragma once

#include "base/enums/Enum.h"
#include "engine/tweens/Sequence.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"

class CursorView;
class Image;
class Label;
class UIElementsPool;

ENUM(DepthSecretsLevelViewStateType, Passed = 0, Current = 1, Locked = 2)

struct DepthSecretsLevelViewModel
{
    int LevelId = 0;
    Vec2 Position;
    DepthSecretsLevelViewStateType ViewStateType = DepthSecretsLevelViewStateType::Locked;

    std::string GetFormattedLevelNumber() const { return std::to_string(LevelId + 1); }
};

// The hand that points at a level, and the rings that go out from it meanwhile.
class DepthSecretsLevelTutorialView : public Component
{
public:
    static DepthSecretsLevelTutorialView& Build(Node& mark);

    // Plays the hand once: the delay before it, the pointing, and hiding it again.
    Sequence ShowTutorial(int loopCycles, float delay);
    Sequence HideTutorial();
    void HideTutorialInstant();

private:
    void Hide();

    Ref<Node> _pulse;
    PoolRef<CursorView> _cursor;
    Service<UIElementsPool> _pool;
};

// A level on the map: a tick, its number or a lock.
class DepthSecretsLevelView : public PoolableObject, public IScrollView
{
public:
    static DepthSecretsLevelView& Build(Node& parent);

    int LevelId = 0;
    // The argument is the id of the level.
    Event<int> Clicked;

    DepthSecretsLevelView& Setup(const DepthSecretsLevelViewModel& viewModel);
    DepthSecretsLevelViewStateType State() const { return _state; }
    void ChangeViewState(DepthSecretsLevelViewStateType state);
    DepthSecretsLevelTutorialView& Tutorial() const { return *_tutorial; }

    void OnReset() override;

private:
    DepthSecretsLevelViewStateType _state = DepthSecretsLevelViewStateType::Locked;
    Ref<Image> _halo;
    Ref<Image> _mark;
    Ref<Label> _number;
    Ref<DepthSecretsLevelTutorialView> _tutorial;
};
