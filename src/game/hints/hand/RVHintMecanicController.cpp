#include "game/hints/hand/RVHintMecanicController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/hints/hand/RVCellHintRemoteConfig.h"
#include "game/hints/hand/RVHintPlayerSettings.h"
#include "game/hints/hand/RVHintView.h"
#include "game/hints/HintController.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/time/MyDtTime.h"
#include "services/device/InternetConnectionInfoService.h"

RVHintMecanicController::RVHintMecanicController(
    GameLevelController& levels, WordsListController& words, HintController& hints, UIElementsPool& pool,
    RVCellHintRemoteConfig& config, const GameElements& elements, SoftLaunchController& gates,
    InternetConnectionInfoService& connection, RVHintPlayerSettings& settings, PlayerSettings& player,
    const MyDtTime& time, SoundManager& sounds, BiAnalyticsHelper& bi, AppAnalytics& analytics)
    : _levels(levels),
      _words(words),
      _hints(hints),
      _pool(pool),
      _config(config),
      _elements(elements),
      _gates(gates),
      _connection(connection),
      _settings(settings),
      _player(player),
      _time(time),
      _sounds(sounds),
      _bi(bi),
      _analytics(analytics)
{
}

Node* RVHintMecanicController::HintViewRectTransform() const
{
    return _hintView ? &_hintView->GetNode() : nullptr;
}

bool RVHintMecanicController::IsEnabled() const
{
    const RVCellHintConfig& config = _config.GetConfigData();
    return _gates.IsUnlocked(SoftLaunchMechanicType::RvCellHint) &&
           _elements.IsReached(UnLockElementType::RvCellHint) && _connection.IsConnected() && IsCooldownOver() &&
           _levels.Level()->State.RVCellHintUseCount < config.UseCountPerLevel &&
           _words.UnGuessedWordsCount() <= config.UnguessedWordsAmount;
}

bool RVHintMecanicController::IsCooldownOver() const
{
    // Negative when the clock was ahead at the last use. That must not block the next offer.
    const double seconds = _time.Since(_settings.LastRVHintUsedTime).TotalSeconds();
    return seconds < 0 || seconds > _config.GetConfigData().CooldownSec;
}

bool RVHintMecanicController::SpawnRVHintView()
{
    if (IsActive())
        return false;
    const bool isLastWord = _config.GetConfigData().IsUseLastWordSpecial && _words.UnGuessedWordsCount() == 1;
    const HintType hintType = isLastWord ? HintType::CellHint3 : HintType::CellHint1;
    WordCharacterController* letter = GetCompatableCharacterController(hintType);
    if (!letter)
        return false;
    PopHintView(*letter, hintType, true);
    letter->Info().HintType = hintType;
    _levels.SaveBoard();
    return true;
}

// Skips letters that carry a fish or an event's item, because the badge would hide it.
WordCharacterController* RVHintMecanicController::GetCompatableCharacterController(HintType hintType) const
{
    for (const HintAffectedCharacterInfo& letter : _hints.GetCharactersForHint(hintType))
    {
        WordCharacterController& slot = *letter.Word->Characters().at(size_t(letter.CharIndex));
        if (slot.Info().EventMechanicType == EventMechanicType::None && !slot.Info().HasDailyFish())
            return &slot;
    }
    return nullptr;
}

void RVHintMecanicController::PopHintView(WordCharacterController& character, HintType hintType, bool withSound)
{
    if (!ItemToHintTypeAdapter::IsCellHint(hintType))
        return;
    WordCharacterController& shown = _words.GetShownSlot(character);
    _hintView = _pool.GetFromPool<RVHintView>(shown.GetNode());
    _hintView->Setup(
        hintType, shown, {this, &RVHintMecanicController::OnHintClick}, {this, &RVHintMecanicController::OnHintUsed});
    if (withSound)
        _sounds.PlaySound(AudioName::RVHintSpawn);
}

void RVHintMecanicController::PushHintView()
{
    if (!IsActive())
        return;
    OnHintViewLeaving();
    _pool.ReturnToPool(*std::exchange(_hintView, nullptr));
}

// Restores the badge that was saved with the board, unless its letter is already open or its video would open nothing.
void RVHintMecanicController::OnLevelStart()
{
    PushHintView();
    for (const auto& word : _words.Words())
        for (const auto& slot : word->Characters())
        {
            const HintType mark = slot->Info().HintType;
            if (mark == HintType::None || (IsActive() && _hintView->IsSameCharacter(*slot)))
                continue;
            if (IsActive() || slot->IsCharacterOpen() || !_hints.CanUseForVideo(mark))
                slot->Info().HintType = HintType::None;
            else
                PopHintView(*slot, mark, false);
        }
}

void RVHintMecanicController::OnCharacterOpen(WordCharacterController& characterController)
{
    if (!IsActive() || !_hintView->IsSameCharacter(characterController))
        return;
    PushHintView();
    characterController.Info().HintType = HintType::None;
    _levels.SaveBoard();
}

void RVHintMecanicController::OnLevelComplete()
{
    _analytics.TrackEventHintUseRVCellPerLevel(_levels.Level()->State.RVCellHintUseCount);
}

void RVHintMecanicController::OnHintClick()
{
    _analytics.TrackEventHintClickRVCell(
        _hints.TotalLevelNumber(), _player.LocaleName, _words.UnGuessedWordsCount(), _player.CoinsCount);
}

void RVHintMecanicController::OnHintUsed(HintType hintType)
{
    if (!_levels.IsPlaying())
        return _hints.SetOwedHint(hintType);
    // The letter with the badge was opened before the video had paid.
    if (!IsActive())
        return _hints.OnRVHintClick(hintType);
    WordCharacterController& letter = _hintView->GetWordCharacterControoler();
    const std::vector<std::string> words{_words.Words().at(size_t(letter.Index().Word))->GetWord()};

    _hints.OnRVHintClick(hintType);
    ++_levels.Level()->State.RVCellHintUseCount;
    // The offer is used up even if the hint has opened other letters.
    OnCharacterOpen(letter);
    _settings.LastRVHintUsedTime = _time.Now();

    _bi.SendBiAnalyticsCurrencyEventsForRVHint("reward_for_ad_in_cell", ItemToHintTypeAdapter::ConvertBack(hintType));
    _analytics.TrackEventHintUseRVCell(
        _hints.TotalLevelNumber(), _player.LocaleName, _words.UnGuessedWordsCount(), words);
}
