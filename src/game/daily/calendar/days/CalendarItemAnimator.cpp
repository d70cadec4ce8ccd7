#include "game/daily/calendar/days/CalendarItemAnimator.h"

#include "engine/drawing/pictures/Image.h"
#include "game/daily/calendar/days/CalendarItemView.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "kit/sound/SoundManager.h"

namespace
{
constexpr CalendarItemConfig DayMotion;
}

void CalendarItemAnimator::Appear()
{
    _appearing.Complete();
}

void CalendarItemAnimator::PlayAppearAnimation(float delay)
{
    _appearing.Kill();
    Node& panel = Find<CalendarItemView>()->_panel->GetNode();
    panel.SetScale(0);
    panel.SetOpacity(0);
    Sequence sequence;
    _appearing = sequence.AppendInterval(delay)
                     .Append(Tween::Scale(panel, 1, DayMotion.AppearScaleDuration).SetEase(DayMotion.AppearScaleEase))
                     .Join(Tween::Fade(panel, 1, DayMotion.AppearFadeDuration).SetEase(DayMotion.AppearFadeEase));
}

Sequence CalendarItemAnimator::PlayStarsAnimation(int starsBefore, int starsAfter)
{
    Appear();
    const CalendarItemView& view = *Find<CalendarItemView>();
    for (const auto& slot : view._starSlots)
        slot->GetNode().SetActive(true);
    Sequence sequence;
    for (int i = starsBefore; i < starsAfter; ++i)
    {
        Node& star = *view._stars.at(size_t(i));
        star.SetScale(0);
        const auto play = [i](SoundManager& sounds)
        { sounds.GetArrayAudioPlayer(ArrayAudioPlayerName::RuvuvovodProgressStar).PlaySoundByIndex(i); };
        sequence.Append(Tween::Scale(star, 1, DayMotion.StarScaleDuration).SetEase(DayMotion.StarScaleEase))
            .AppendCallback(_sounds.Get(), play);
    }
    if (starsAfter < DailyLevelConstants::MaxLevelStarsCount)
        return sequence;
    view._done->SetScale(0);
    return sequence.Append(Tween::Scale(view._done, 1, DayMotion.DoneScaleDuration).SetEase(DayMotion.DoneScaleEase))
        .AppendCallback(
            _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CustomEventHiddenItemOpen); });
}
