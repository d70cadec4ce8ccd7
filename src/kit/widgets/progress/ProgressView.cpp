#include "kit/widgets/progress/ProgressView.h"

#include "base/text/Format.h"

void ProgressView::SetProgress(int current, int full)
{
    _bar->SetValue(float(current) / float(full));
    _text->SetText(Format("{0}/{1}", current, full));
}

Tween ProgressView::PlayProgressAnimation(int from, int to, int full, float duration)
{
    return Tween::Value(
        this, from, to, duration, [full](ProgressView& self, int value) { self.SetProgress(value, full); });
}

ProgressView& AddProgressView(Node& parent, const Place& place, BarKind kind)
{
    ProgressBar& bar = AddProgressBar(parent, place, kind);
    const Place beside{{1, 0.5f}, {1, 0.5f}, {0, 0.5f}, {20, 0}, {160, 48}};
    Label& text = AddLabel(bar.GetNode(), beside, Style::BarNumbers, "", Colors::Ink, AlignX::Left);
    return bar.GetNode().Add<ProgressView>(bar, text);
}
