#include "game/hints/choosing/UserChooseHint.h"

#include "engine/frame/Wait.h"
#include "game/hints/choosing/OpenCharacterChooseScreenView.h"
#include "game/hints/effects/HintEffect.h"
#include "game/hints/selectors/HintBoard.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"
#include "game/screens/BlackScreen.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/pools/PoolableInputHandler.h"

namespace
{
constexpr double SecondsBeforeChooseCursor = 0.5;
// Negative, so that the tap targets of neighbours touch: a tap in the gap would otherwise reach the word behind the
// slots.
constexpr float TapTargetMargin = -5;
}

UserChooseHint::UserChooseHint(
    LevelEvents& events, BlackScreen& blackScreen, UIElementsPool& pool, ScreensPool& screens, SoundManager& sounds)
    : _blackScreen(blackScreen),
      _pool(pool),
      _screens(screens),
      _sounds(sounds)
{
    events.OnLevelComplete.Add(this, &UserChooseHint::ResetChooseScreen);
    events.OnLevelClear.Add(this, &UserChooseHint::ResetChooseScreen);
}

UserChooseHint& UserChooseHint::SetupScreenTransform(Node& additionalScreenTransform)
{
    _additionalScreenTransform = additionalScreenTransform;
    return *this;
}

UserChooseHint& UserChooseHint::WithParameters(int cost, bool isUnlocked)
{
    _cost = cost;
    _isUnlocked = isUnlocked;
    return *this;
}

UserChooseHint& UserChooseHint::WithChooseStrategy(
    std::unique_ptr<IUserChooseHintApplyOverride> userChooseHintApplyOverride)
{
    _userChooseHintApplyOverride = std::move(userChooseHintApplyOverride);
    return *this;
}

UserChooseHint& UserChooseHint::WithTutorialMessage(Phrase tutorialMessage)
{
    _tutorialMessage = std::move(tutorialMessage);
    return *this;
}

UserChooseHint& UserChooseHint::WithMessageTextLocalizationKey(std::string key)
{
    _messageTextKey = std::move(key);
    return *this;
}

void UserChooseHint::UseHint(const HintUseInfo& hintUseInfo, const Callback<HintUsedInfo>& onHintUsed)
{
    ResetChooseScreen();
    _isUnlocked = true;
    _hintUseInfo = hintUseInfo;
    _onHintUsed = onHintUsed;
    for (const auto& word : hintUseInfo.Words->Words())
        for (const Ref<WordCharacterController>& slot : word->Characters())
        {
            if (!slot->IsContentEnabled())
                continue;
            auto& handler = _pool.GetFromPool<PoolableInputHandler>(slot->GetNode());
            handler.GetNode().SetPlace(Place::Fill(TapTargetMargin, TapTargetMargin, TapTargetMargin, TapTargetMargin));
            handler.OnItemClick.Add(this, [slot](UserChooseHint& self) { self.OnCharacterClick(*slot); });
            _inputHandlers.emplace_back(handler);
        }
    ShowChooseScreen();
}

void UserChooseHint::ShowChooseScreen()
{
    const Callback<> cancel(this, &UserChooseHint::CancelChooseScreen);
    _blackScreen.AddTutorialObject(_hintUseInfo.Words->BoardCanvas());
    _chooseScreen = _screens.GetFromPool<OpenCharacterChooseScreenView>(*_additionalScreenTransform);
    _chooseScreen->Setup(cancel, Phrase::Key(_messageTextKey));
    if (_hintUseInfo.IsTutorial)
        PlaceTutorialCursor();
    _chooseScreen->ShowChooseScreen(_hintUseInfo.IsTutorial, _hintUseInfo.IsRewarded);
    _sounds.PlaySound(AudioName::DialogNeutral);
    _blackScreen.ShowBlackScreen(cancel);
}

Task<> UserChooseHint::PlaceTutorialCursor()
{
    co_await Wait::Seconds(SecondsBeforeChooseCursor, _chooseScreen->InUseToken());
    // The screen is still in use while it fades out, and the next choice may have begun.
    if (!IsChoosing() || !_hintUseInfo.IsTutorial)
        co_return;
    const WordsListController& words = *_hintUseInfo.Words;
    if (const auto left = words.UnGuessedWords(); !left.empty())
        _chooseScreen->PlaceTutorialCursor(words.GetShownSlot(*left.front()->HiddenCharacters().front()).GetNode());
}

void UserChooseHint::OnCharacterClick(const WordCharacterController& slot)
{
    const HintBoard board(*_hintUseInfo.Words, *_hintUseInfo.Level);
    const HintLetter tapped{board.Words.at(size_t(slot.Index().Word)), slot.Index().Letter};
    if (!_userChooseHintApplyOverride->CanUseHintOn(board.Level, board.Words, tapped))
        return CancelChooseScreen();

    _sounds.PlaySound(AudioName::HintOpenCharacter);
    const auto letters =
        board.ToSlots(_userChooseHintApplyOverride->OverrideUsedHint(board.Level, board.Words, tapped));
    // Close the choose screen first: paying may open an offer or the next tutorial.
    const Callback<HintUsedInfo> onHintUsed = _onHintUsed;
    ResetChooseScreen();
    HintEffect::OpenLetters(_pool, _hintUseInfo, letters);
    onHintUsed({letters, _hintUseInfo.Type});
}

void UserChooseHint::CancelChooseScreen()
{
    _sounds.PlaySound(AudioName::DialogOut);
    HideChooseScreen();
}

void UserChooseHint::HideChooseScreen()
{
    if (!_hintUseInfo.IsTutorial && !_hintUseInfo.IsRewarded)
        ResetChooseScreen();
}

void UserChooseHint::ResetChooseScreen()
{
    if (!IsChoosing())
        return;
    _onHintUsed = {};
    _blackScreen.RemoveTutorialObject(_hintUseInfo.Words->BoardCanvas());
    _blackScreen.HideBlackScreen();
    std::exchange(_chooseScreen, nullptr)->HideChooseScreen();
    for (const auto& handler : std::exchange(_inputHandlers, {}))
        _pool.ReturnToPool(*handler);
}
