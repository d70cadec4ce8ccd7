#include "kit/effects/hand/TutorialCursorView.h"

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

void TutorialCursorView::OnEnable()
{
    constexpr float startY = 0;
    constexpr float finishY = -24;
    constexpr float pause = 0.2f;
    constexpr float step = 0.3f;
    Node& hand = *GetNode().Children().front();
    hand.SetPosition({0, startY});
    Sequence tap;
    tap.AppendInterval(pause)
        .Append(Tween::MoveY(hand, finishY, step))
        .Append(Tween::MoveY(hand, startY, step))
        .SetLoops(-1)
        .SetTag(this);
}

void TutorialCursorView::OnDisable()
{
    Tweens::Kill(this);
}

TutorialCursorView& AddTutorialCursor(Node& parent, Place place)
{
    place.SizeDelta = {120, 120};
    Node& node = parent.AddNode("TutorialCursor", place);
    AddImage(node, Place::Center(place.SizeDelta), "icons/hand");
    return node.Add<TutorialCursorView>();
}
