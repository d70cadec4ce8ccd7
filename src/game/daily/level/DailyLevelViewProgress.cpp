#include "game/daily/level/DailyLevelViewProgress.h"

#include "engine/controls/Button.h"
#include "engine/tweens/Tweens.h"
#include "game/daily/level/DailyFishView.h"
#include "game/daily/level/DailyLevelProgressElements.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/progress/RadialProgressView.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr DailyLevelViewProgressConfig RingMotion;
// The ring is drawn for its size on the final screen, and scaled down in the header.
constexpr float RingFaceSize = 312;
}

DailyLevelViewProgress& DailyLevelViewProgress::Build(Node& parent)
{
    Node& root = parent.AddNode("StarRing", Place::Center({Size, Size}));
    auto& view = root.Add<DailyLevelViewProgress>();
    view._tutorialButton = root.Add<Button>();
    view._ring = AddRing(root, Place::Center({RingFaceSize, RingFaceSize}), RingKind::Medal, Colors::RingStars);
    Node& face = view._ring->GetNode();
    face.SetScale(Size / RingFaceSize);
    view._icon = AddImage(face, Place::Center({168, 168}), "creatures/fish-coral").GetNode();
    view._elements = DailyLevelProgressElements::Build(face, 133, 104);
    view._questionMark = AddImage(root, Place::Center({40, 40}, {44, 42}), "glyphs/disc", Colors::Ocean).GetNode();
    AddImage(*view._questionMark, Place::Center({28, 28}), "glyphs/question");
    return view;
}

void DailyLevelViewProgress::SetTutorialButtonVisible(bool isVisible)
{
    _tutorialButton->SetInteractable(isVisible);
    _questionMark->SetActive(isVisible);
}

void DailyLevelViewProgress::SetupView(float progress, int starsCount)
{
    _elements->SetElementsCount(starsCount);
    _fullProgress = float(_elements->ElementsCount());
    _ring->UpdateProgress(progress / _fullProgress);
}

void DailyLevelViewProgress::UpdateViewToHeader(float progress)
{
    _isOnFinalScreen = false;
    _elements->SetProgressElementsColor(RingMotion.HeaderStarColor);
    _elements->UpdateProgressElements(progress / _fullProgress);
}

void DailyLevelViewProgress::UpdateViewToFinalScreen()
{
    _isOnFinalScreen = true;
    _ring->ResetProgress();
    _elements->SetProgressElementsColor(RingMotion.FinalScreenStarColor);
}

Sequence DailyLevelViewProgress::PlayCollectFishAnimation(DailyFishView& fishView, float progress)
{
    Tweens::Complete(this);
    Sequence sequence;
    sequence.Append(fishView.PlayCollectAnimation(GetNode()))
        .AppendCallback(
            _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::RuvuvovodRotationGameScreen); })
        .Append(Tween::Rotate(_icon, -360, RingMotion.RuvuvovodDuration, RotateMode::AddLocal)
                    .SetEase(RingMotion.RuvuvovodEase))
        .Join(Tween::PunchScale(_icon, RingMotion.RuvuvovodPunchScale, RingMotion.RuvuvovodDuration / 2, 0, 1))
        .Join(FillTo(progress, RingMotion.RadialProgressDuration))
        .SetTag(this)
        .OnKill(_pool->MakeReturnCallback(fishView));
    return sequence;
}

Sequence DailyLevelViewProgress::PlayFinalProgressAnimation(float progress, float duration)
{
    Sequence sequence;
    sequence.Append(FillTo(progress, duration));
    if (progress >= 1)
        sequence.AppendCallback(
            _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::RuvuvovodStarPlusFinalScreen); });
    return sequence;
}

void DailyLevelViewProgress::ResetView()
{
    Tweens::Kill(this);
    _icon->SetScale(1);
    _icon->SetRotation(0);
    _ring->ResetProgress();
    _elements->ResetProgressElements();
}

Tween DailyLevelViewProgress::FillTo(float progress, float seconds)
{
    return Tween::Value(
        this, &DailyLevelViewProgress::Fill, std::min(progress / _fullProgress, 1.f), seconds,
        &DailyLevelViewProgress::ShowFill);
}

float DailyLevelViewProgress::Fill() const
{
    return _ring->Value();
}

void DailyLevelViewProgress::ShowFill(float fill)
{
    _ring->UpdateProgress(fill);
    _elements->UpdateProgressElements(fill, {this, &DailyLevelViewProgress::OnStarLit});
}

void DailyLevelViewProgress::OnStarLit(Image* star, int index)
{
    if (_isOnFinalScreen)
        _sounds->GetArrayAudioPlayer(ArrayAudioPlayerName::RuvuvovodStarFinalScreen).PlaySoundByIndex(index);
    else
        _sounds->PlaySound(AudioName::RuvuvovodStarProgressGameScreen);
    star->SetColor(Colors::White);
    Tween::PunchScale(
        star, RingMotion.ProgressStarPunchScale, RingMotion.ProgressStarDuration, RingMotion.ProgressStarPunchVibrato);
}
