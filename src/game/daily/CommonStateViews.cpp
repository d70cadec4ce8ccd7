#include "game/daily/CommonStateViews.h"

#include "engine/tweens/Tweens.h"
#include "kit/look/Colors.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr float SwitchSeconds = 0.3f;
}

void CommonButtonView::Enter()
{
    SetButtonKind(*Find<Button>(), ButtonKind::Coral);
    Tweens::Kill(*Find<Image>());
    Find<Image>()->SetColor(Colors::White);
}

void CommonStateView::MoveRating(bool isMain)
{
    Tweens::Kill(this);
    const auto move = [isMain](CommonStateView& self)
    {
        self._sidePlace->SetActive(!isMain);
        self._rating->SetParent(isMain ? *self._mainPlace : *self._sidePlace);
        self._rating->SetPosition({});
        self._rating->SetScale(isMain ? self._mainScale : self._sideScale);
    };
    Sequence sequence;
    sequence.Append(Tween::Fade(_rating, 0, SwitchSeconds))
        .AppendCallback(this, move)
        .Append(Tween::Fade(_rating, 1, SwitchSeconds))
        .SetTag(this);
}
