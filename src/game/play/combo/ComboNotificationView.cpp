#include "game/play/combo/ComboNotificationView.h"

#include "base/text/Numbers.h"
#include "engine/tweens/Tweens.h"
#include "game/play/word/SelectedWordController.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

#include <algorithm>

namespace
{
// The letters of the word leave the place first.
constexpr float StartDelay = 0.3f;
constexpr float TitleAppearSeconds = 0.15f;
constexpr float TitleScaleSeconds = 0.1f;
constexpr float TitleShowSeconds = 0.4f;
constexpr float TitleAppearScale = 1.2f;
constexpr float CounterAppearSeconds = 0.15f;
constexpr float CounterTextSeconds = 0.4f;
constexpr float CounterShowSeconds = 0.05f;
constexpr float HideSeconds = 0.15f;
// How large the added points get, by their power.
constexpr float DeltaMinScale = 0.85f;
constexpr float DeltaMaxScale = 1.15f;
// The counter rises to its place.
constexpr Vec2 CounterStart{-46, 20};
constexpr Vec2 CounterEnd{-46, 44};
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
    delta.GetNode().SetPosition({DeltaPlace, CounterEnd.Y});
    view._delta = delta.GetNode();
    return view;
}

// The letters of the next word take its place.
void ComboNotificationView::OnUpdate(float seconds)
{
    const float change = seconds / HideSeconds;
    const float opacity = GetNode().Opacity() + (_nextWord->Characters().empty() ? change : -change);
    GetNode().SetOpacity(std::clamp(opacity, 0.f, 1.f));
}

void ComboNotificationView::SetDeep(bool isDeep)
{
    for (const auto& label : {_title, _counter})
        label->SetColor(isDeep ? Colors::White : Colors::Ink);
}

void ComboNotificationView::Reset()
{
    Tweens::Kill(this);
    _title->GetNode().SetScale(0);
    _title->GetNode().SetOpacity(0);
    _counterGroup->SetPosition(CounterStart);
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
    const float deltaScale = Lerp(DeltaMinScale, DeltaMaxScale, power);
    sequence.Insert(StartDelay, Tween::Move(_counterGroup, CounterEnd, CounterAppearSeconds).SetEase(Ease::OutQuad))
        .Insert(StartDelay, Tween::Fade(_counterGroup, 1, CounterAppearSeconds))
        .Insert(StartDelay, Tween::Scale(_delta, deltaScale, CounterAppearSeconds).SetEase(Ease::OutBack))
        .Insert(StartDelay + CounterAppearSeconds, PlayCounting(startCount, comboAmount))
        .AppendInterval(CounterShowSeconds)
        .Append(Tween::Fade(_counterGroup, 0, HideSeconds))
        .Join(Tween::Scale(_delta, 0, HideSeconds));
    _playing = sequence;
    return sequence;
}

void ComboNotificationView::ShowTitle(Sequence& sequence)
{
    Node& title = _title->GetNode();
    Sequence appearing;
    appearing.AppendCallback(this, [](ComboNotificationView& self) { self.Play(AudioName::ComboNotification); })
        .Append(Tween::Scale(title, TitleAppearScale, TitleAppearSeconds).SetEase(Ease::OutQuad))
        .Join(Tween::Fade(title, 1, TitleAppearSeconds))
        .Append(Tween::Scale(title, 1, TitleScaleSeconds))
        .AppendInterval(TitleShowSeconds)
        .Append(Tween::Fade(title, 0, HideSeconds));
    sequence.Insert(StartDelay, appearing);
}

Sequence ComboNotificationView::PlayCounting(int startCount, int comboAmount)
{
    const float stepSeconds = CounterTextSeconds / float(comboAmount) / 2;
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
