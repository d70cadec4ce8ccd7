#pragma once

#include "kit/widgets/progress/Bars.h"

// A bar with its numbers at its right end: "3/5".
class ProgressView : public Component
{
public:
    ProgressView(ProgressBar& bar, Label& text) : _bar(bar), _text(text) {}

    void SetupColors(Color background, Color progress) { _bar->SetColors(background, progress); }
    void SetProgress(int current, int full);
    // Counts through all integers in between.
    Tween PlayProgressAnimation(int from, int to, int full, float duration);

private:
    Ref<ProgressBar> _bar;
    Ref<Label> _text;
};

ProgressView& AddProgressView(Node& parent, const Place& place, BarKind kind = BarKind::Kelp);
