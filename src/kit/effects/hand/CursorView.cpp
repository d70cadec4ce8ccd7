#include "kit/effects/hand/CursorView.h"

#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

CursorView& CursorView::Build(Node& parent)
{
    Node& node = parent.AddNode("CursorView", Place::Center({120, 120}));
    AddImage(node, Place::Center({120, 120}), "icons/hand");
    return node.Add<CursorView>();
}

Tween CursorView::ShowView(float duration)
{
    GetNode().SetOpacity(0);
    return Tween::Fade(this, 1, duration);
}

Tween CursorView::HideView(float duration)
{
    GetNode().SetOpacity(1);
    return Tween::Fade(this, 0, duration);
}

Sequence CursorView::PlayAnimation(float deltaY, float stepDuration, int repeatCycles)
{
    Sequence sequence;
    sequence.Append(Tween::MoveY(Hand(), deltaY, stepDuration))
        .Append(Tween::MoveY(Hand(), 0, stepDuration))
        .SetLoops(repeatCycles)
        .SetTag(Hand());
    return sequence;
}

void CursorView::OnReset()
{
    GetNode().ClearLayer();
    Tweens::Kill(Hand());
}
