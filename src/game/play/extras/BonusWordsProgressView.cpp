#include "game/play/extras/BonusWordsProgressView.h"

#include "base/math/Arithmetic.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/extras/BonusWordsController.h"
#include "game/play/extras/BonusWordsDialogController.h"
#include "game/play/extras/BonusWordsProgressAnimator.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/judging/GameplayController.h"
#include "game/play/word/SelectedWordController.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/GameElementTutorial.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr Vec2 BottleSize{120, 120};
constexpr float BarRadius = 53;
constexpr float BarWidth = 8;

// Right of the bottle, pointing at it.
Node& AddRepeatedWordTip(Node& root, Ref<Label>& text)
{
    Node& tip = AddCard(root, {{1, 0.5f}, {1, 0.5f}, {0, 0.5f}, {44, 0}, {200, 112}}).GetNode();
    tip.SetName("RepeatedWord");
    Image& pointer = AddImage(tip, {{0, 0.5f}, {0, 0.5f}, {0.5f, 0.5f}, {-14, 4}, {64, 40}}, "panels/pointer");
    pointer.GetNode().SetRotation(-90);
    text = AddLabel(tip, Place::Fill(0, 0, 0, 8), Style::RowLabel, "");
    tip.SetActive(false);
    return tip;
}
}

BonusWordsProgressView& BonusWordsProgressView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("ExtraWords", place);
    root.SetActive(false);
    auto& view = root.Add<BonusWordsProgressView>();

    BonusWordsProgressAnimator::Parts parts;
    parts.Light = AddImage(root, Place::Center(BottleSize * 1.7f), "glyphs/glow").GetNode();
    parts.Light->SetName("Light");
    parts.Light->SetActive(false);
    Button& bottle = AddRoundButton(root, Place::Center(BottleSize), "icons/bottle");
    bottle.GetNode().SetName("Bottle");
    bottle.OnClick.Add(&view, &BonusWordsProgressView::OnProgressClick);
    parts.Bottle = bottle.GetNode();
    parts.Bar = bottle.GetNode().FindNode("Face")->AddNode("Bar").Add<ArcView>(BarRadius, BarWidth, Colors::Violet);
    view._progressText = AddChip(root, Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::White, "");
    parts.Tip = AddRepeatedWordTip(root, parts.TipText);
    view._animator = root.Add<BonusWordsProgressAnimator>(parts);

    view._tutorial = GameElementTutorial::AddTo(root, place.Position.X, "ExtraWords.Tutorial");
    root.Add<ElementUnLocker>(UnLockElementType::BonusWords, view, UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnBonusWordFound);
    return view;
}

void BonusWordsProgressView::Construct(GameplayController& gameplay)
{
    gameplay.OnExtraWordShown.Add(this, &BonusWordsProgressView::CollectProgress);
    _bonusWords->OnRepeat.Add(this, &BonusWordsProgressView::OnRepeatWordFound);
    _bonusWords->OnWinEvent.Add(this, &BonusWordsProgressView::ResetProgress);
    _animator->OnFillBarChanged.Add(this, &BonusWordsProgressView::OnProgressChanged);
}

void BonusWordsProgressView::OnEnable()
{
    _animator->SetInitialScale(WasExplained() || _bonusWords->IsProgressFull());
    _animator->SetBarFillAmount(_bonusWords->NormalizedProgress());
}

void BonusWordsProgressView::OnDisable()
{
    _tutorial->HideTutorial();
    _isProgressFull = false;
    _isExplanationDue = false;
}

bool BonusWordsProgressView::WasExplained() const
{
    return _player->IsGameElementTutorialShown(EnumName(UnLockElementType::BonusWords));
}

// Nothing flies to a bottle that is not there yet.
void BonusWordsProgressView::CollectProgress(Vec2 spawnPosition)
{
    if (!IsEnabled())
        return;
    _animator->PlayMaximazeElementAnimation();
    _animations->AddParallelAnimation(
        AnimationStreamType::EndGame,
        _animator->PlayCollectEnergyAnimation(
            spawnPosition, _isProgressFull, {this, &BonusWordsProgressView::OnEnergyCollected}));
}

void BonusWordsProgressView::OnEnergyCollected()
{
    if (!IsEnabled())
        return;
    _isExplanationDue = true;
    if (!_isProgressFull)
        _animator->UpdateSliderAnimate(_bonusWords->NormalizedProgress());
}

void BonusWordsProgressView::OnUpdate(float)
{
    // Whoever draws the next word already, has opened a dialog or chooses a letter for a helper reads it afterwards.
    if (!_isExplanationDue || _word->HasTiles() || _blackScreen->IsShown() || _dialogs->IsExistDialogs())
        return;
    _isExplanationDue = false;
    if (_levels->IsPlaying())
        _tutorials->ShowTutorialQueued(ShowTutorialEventType::OnBonusWordFound, false);
}

void BonusWordsProgressView::OnProgressChanged(float value)
{
    const int percent = RoundToInt(value * 100);
    const bool isFull = percent >= 100;
    _progressText->SetKind(isFull ? ChipKind::Kelp : ChipKind::White);
    _progressText->SetText(isFull ? Phrase("Dictionary.Progress.Take") : Phrase(std::to_string(percent) + "%"));
    if (std::exchange(_isProgressFull, isFull) == isFull)
        return;
    if (!isFull)
        return _animator->StopPulseAnimation();
    _animator->PlayPulseAnimation();
    if (_foundWords->IsQuestAlreadyCompleted)
        return;
    _foundWords->IsQuestAlreadyCompleted = true;
    if (!_onTutorialConfirm)
        _tutorial->ShowTutorialCursor();
}

void BonusWordsProgressView::OnProgressClick()
{
    _tutorial->HideTutorial();
    ConfirmTutorial();
    _dialogs->ShowDialogWithStayBanner<BonusWordsDialogController>();
    _analytics->TrackClickBonusWordsGameScreenEvent(_isProgressFull);
}

void BonusWordsProgressView::OnRepeatWordFound(const std::string& word)
{
    if (!IsEnabled())
        return;
    // The word appears where the hand is.
    _tutorial->HideTutorialCursor();
    _animator->ShowTip(word);
}

void BonusWordsProgressView::ResetProgress()
{
    _tutorial->HideTutorialCursor();
    _animator->ResetSliderAnimate();
}

bool BonusWordsProgressView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    _onTutorialConfirm = onTutorialConfirm;
    _tutorial->ShowTutorial({this, &BonusWordsProgressView::ConfirmTutorial});
    return true;
}

void BonusWordsProgressView::ConfirmTutorial()
{
    std::exchange(_onTutorialConfirm, {})(false);
}

void BonusWordsProgressView::ResetTutorial()
{
    _tutorial->HideTutorial();
    _onTutorialConfirm = {};
}
