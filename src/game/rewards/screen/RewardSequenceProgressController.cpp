#include "game/rewards/screen/RewardSequenceProgressController.h"

#include "base/log/GameExceptions.h"
#include "engine/nodes/Scene.h"
#include "game/rewards/screen/SequenceProgressElementView.h"
#include "kit/widgets/progress/Bars.h"

RewardSequenceProgressController& RewardSequenceProgressController::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("ChestRow", place);
    auto& row = node.Add<RewardSequenceProgressController>();
    row._bar = AddProgressBar(node, Place::Center({place.SizeDelta.X, 28}), BarKind::Sun);
    return row;
}

void RewardSequenceProgressController::Setup(int sequenceLength, int currentPosition)
{
    _currentPosition = currentPosition;
    GetNode().SetActive(currentPosition >= 0);
    if (currentPosition < 0)
        return;

    if (int(_elements.size()) != sequenceLength)
        BuildElements(sequenceLength);
    for (int i = 0; const auto& element : _elements)
    {
        element->Setup();
        element->SetOpened(i < currentPosition);
        element->SetDone(i++ < currentPosition);
    }
    _bar->SetValue(BarFillAt(currentPosition - 1));
    GetNode().SetOpacity(0);
    _showing = AnimateShow(0.3f);
}

void RewardSequenceProgressController::BuildElements(int count)
{
    for (const auto& element : std::exchange(_elements, {}))
        element->GetNode().Destroy();
    _elements.resize(size_t(count));
    for (int i = 0; i < count; ++i)
    {
        const Vec2 anchor{BarFillAt(i), 0.5f};
        const Place place{.AnchorMin = anchor, .AnchorMax = anchor};
        Scene& scene = GetNode().GetScene();
        if (i + 1 < count)
            _elements[size_t(i)] = scene.Create<SequenceProgressElementView>(GetNode(), place);
        else
            _elements[size_t(i)] = &scene.Create<LastSequenceProgressElementView>(GetNode(), place);
    }
}

void RewardSequenceProgressController::OnReset()
{
    _showing.Kill();
}

Sequence RewardSequenceProgressController::AnimateShow(float delay)
{
    Sequence showing;
    return showing.AppendInterval(delay)
        .Append(Tween::Fade(this, 1, 0.5f))
        .Append(AnimateNextPosition(0.3f))
        .Append(AnimateOpen(0.4f));
}

Tween RewardSequenceProgressController::AnimateNextPosition(float seconds)
{
    return _bar->AnimateTo(BarFillAt(_currentPosition), seconds);
}

Sequence RewardSequenceProgressController::AnimateOpen(float seconds)
{
    return CurrentElement().AnimateOpen(seconds);
}

Sequence RewardSequenceProgressController::AnimateDone(float seconds)
{
    return CurrentElement().AnimateDone(seconds);
}

SequenceProgressElementView& RewardSequenceProgressController::CurrentElement() const
{
    try
    {
        return *_elements.at(size_t(_currentPosition));
    }
    catch (const std::out_of_range& error)
    {
        throw KV_DebugDataHelperException({{"_currentPosition", _currentPosition}}, error);
    }
}

float RewardSequenceProgressController::BarFillAt(int position) const
{
    return float(std::max(position, 0)) / float(std::max(int(_elements.size()) - 1, 1));
}
