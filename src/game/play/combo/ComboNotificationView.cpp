#include "game/play/combo/ComboNotificationView.h"

#include "engine/tweens/Tweens.h"
#include "game/play/word/SelectedWordController.h"
#include "kit/effects/flying/RatingItemView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

#include <algorithm>

namespace
{
using ComboLook = RatingAnimationConfig;

// Gives the letters of the word time to leave this place.
constexpr float StartDelay = 0.25f;
constexpr float TitleAppearScale = 1.2f;
constexpr float DeltaPlace = 72;
}

ComboNotificationView& ComboNotificationView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Combo", place);
    auto& view = root.Add<ComboNotificationView>();
    view._title = AddLabel(root, Place::Center({900, 72}), Style::ComboTitle);
    view._title->GetNode().SetAnchors({0.5f, 0}, {0.5f, 0});
    view._title->GetNode().SetPosition({0, 106});

    Node& counter = root.AddNode("Counter", Place::Center({300, 64}));
    counter.SetAnchors({0.5f, 0}, {0.5f, 0});
    view._counterGroup = counter;
    Image& icon = AddImage(counter, Place::Center({52, 52}), "icons/trophy");
    view._counter = AddLabel(counter, Place::Fill(), Style::ComboCounter);
    counter.Add<Caption>(&icon, view._counter.Get(), 12.f);

    Chip& delta = AddChip(root, Place::Center({}), ChipKind::Sun, "+1");
    delta.GetNode().SetAnchors({0.5f, 0}, {0.5f, 0});
    delta.GetNode().SetPosition({DeltaPlace, ComboLook::NotificationCounterEndPosition.Y});
    view._delta = delta.GetNode();
    return view;
}

// Fades out while the letters of the next word need the place.
void ComboNotificationView::OnUpdate(float seconds)
{
    const float change = seconds / ComboLook::NotificationHideDuration;
    const float opacity = GetNode().Opacity() + (_selectedWord->Characters().empty() ? change : -change);
    GetNode().SetOpacity(std::clamp(opacity, 0.f, 1.f));
}

void ComboNotificationView::SetDiveLook(bool isDive)
{
    for (const auto& label : {_title, _counter})
        label->SetColor(isDive ? Colors::White : Colors::Ink);
}

void ComboNotificationView::Reset()
{
    Tweens::Kill(this);
    _title->GetNode().SetScale(0);
    _title->GetNode().SetOpacity(0);
    _counterGroup->SetPosition(ComboLook::NotificationCounterStartPosition);
    _counterGroup->SetOpacity(0);
    _counter->GetNode().SetScale(1);
    _delta->SetScale(0);
}

Sequence ComboNotificationView::PlayAnimation(const std::string& titleKey, int startCount, int comboAmount, float power)
{
    Reset();
    _counter->SetText(std::to_string(startCount));
    _delta->Find<Chip>()->SetText("+" + std::to_string(comboAmount));

    Sequence sequence;
    sequence.SetTag(this).AppendInterval(StartDelay);
    if (!titleKey.empty())
    {
        SetText(*_title, Phrase::Key(titleKey));
        ShowTitle(sequence);
    }
    const float deltaScale = Lerp(ComboLook::NotificationDeltaMinScale, ComboLook::NotificationDeltaMaxScale, power);
    sequence
        .Insert(
            StartDelay,
            Tween::Move(
                _counterGroup, ComboLook::NotificationCounterEndPosition, ComboLook::NotificationCounterAppearDuration)
                .SetEase(Ease::OutQuad))
        .Insert(StartDelay, Tween::Fade(_counterGroup, 1, ComboLook::NotificationCounterAppearDuration))
        .Insert(
            StartDelay,
            Tween::Scale(_delta, deltaScale, ComboLook::NotificationCounterAppearDuration).SetEase(Ease::OutBack))
        .Insert(StartDelay + ComboLook::NotificationCounterAppearDuration, PlayCounting(startCount, comboAmount))
        .AppendInterval(ComboLook::NotificationCounterShowTime)
        .Append(Tween::Fade(_counterGroup, 0, ComboLook::NotificationHideDuration))
        .Join(Tween::Scale(_delta, 0, ComboLook::NotificationHideDuration));
    _playing = sequence;
    return sequence;
}

void ComboNotificationView::ShowTitle(Sequence& sequence)
{
    Node& title = _title->GetNode();
    Sequence appearing;
    appearing.AppendCallback(this, [](ComboNotificationView& self) { self.Play(AudioName::ComboNotification); })
        .Append(
            Tween::Scale(title, TitleAppearScale, ComboLook::NotificationTitleAppearDuration).SetEase(Ease::OutQuad))
        .Join(Tween::Fade(title, 1, ComboLook::NotificationTitleAppearDuration))
        .Append(Tween::Scale(title, 1, ComboLook::NotificationTitleScaleDuration))
        .AppendInterval(ComboLook::NotificationTitleShowTime)
        .Append(Tween::Fade(title, 0, ComboLook::NotificationHideDuration));
    sequence.Insert(StartDelay, appearing);
}

Sequence ComboNotificationView::PlayCounting(int startCount, int comboAmount)
{
    const float stepSeconds = ComboLook::NotificationCounterTextDuration / float(comboAmount) / 2;
    Sequence counting;
    for (int count = startCount + 1; count <= startCount + comboAmount; ++count)
        counting.AppendCallback(this, [](ComboNotificationView& self) { self.Play(AudioName::ComboCounter); })
            .Append(Tween::Scale(_counter, 1.1f, stepSeconds))
            .AppendCallback(
                this, [count](ComboNotificationView& self) { self._counter->SetText(std::to_string(count)); })
            .Append(Tween::Scale(_counter, 1, stepSeconds));
    return counting;
}

void ComboNotificationView::Play(AudioName sound)
{
    _sounds->PlaySound(sound);
}
