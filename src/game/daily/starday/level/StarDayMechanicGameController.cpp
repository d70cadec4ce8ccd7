#include "game/daily/starday/level/StarDayMechanicGameController.h"

#include "base/log/Dbg.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsConsts.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/level/StarDayMechanicGameAnimator.h"
#include "game/daily/starday/StarDayWordMatcher.h"
#include "game/events/letters/stars/StarWordEventMechanicController.h"
#include "game/hints/usage/HintUsagesRemoteConfig.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr float SecondsBeforeStarfish = 0.5f;
constexpr float SecondsAfterStarfish = 0.2f;

SpawnMode ParseSpawnMode(HintUsageType usage)
{
    if (usage == HintUsageType::FixedWordCount)
        return SpawnMode::FixedWordsCount;
    if (usage == HintUsageType::HalfWords)
        return SpawnMode::HalfWords;
    throw ArgumentError(Format("Can't use {0} in StarDay hint", EnumName(usage)));
}
}

void StarDayMechanicMusic::EnableMusic()
{
    // The player may have switched all music off since the last level.
    if (!_sounds->IsAudible(AudioName::StarDayAmbientMusic))
        _sounds->PlaySound(AudioName::StarDayAmbientMusic);
}

void StarDayMechanicMusic::DisableMusic()
{
    _sounds->StopSound(AudioName::StarDayAmbientMusic);
}

StarDayMechanicGameController::StarDayMechanicGameController(
    StarDayMechanicGameAnimator& animator, StarDayMechanicMusic& music)
    : _animator(animator),
      _music(music)
{
}

void StarDayMechanicGameController::Construct()
{
    Super::Construct();
    _mechanics->OnMechanicUpdated.Add(this, &StarDayMechanicGameController::OnMechanicUpdated);
}

bool StarDayMechanicGameController::IsMechanicUnlock() const
{
    return _mechanics->IsUnlock(DailyMechanicType::StarDay);
}

bool StarDayMechanicGameController::IsCurrentDailyMechanic() const
{
    return _mechanics->CurrentMechanic() == DailyMechanicType::StarDay;
}

void StarDayMechanicGameController::SetupMechanic(LevelInfo& level)
{
    const bool isFree = IsMechanicUnlock() && IsCurrentDailyMechanic();
    if (level.IsReopen() || (!isFree && !_inventory->HasItem(ItemType::Hint4)))
        return;
    const HintPaymentType mechanicMode = isFree ? HintPaymentType::Free : HintPaymentType::Purchase;
    const std::optional<StarDaySpawnConfig> config = FindSpawnConfig(mechanicMode);
    if (!config)
        return;
    ActivateMechanic(mechanicMode, *config);
    if (isFree)
        _analytics->TracDailyMechanicStarDayUseEvent(HintPaymentType::Free, _player->TotalLevelId);
}

std::optional<StarDaySpawnConfig> StarDayMechanicGameController::FindSpawnConfig(HintPaymentType mechanicMode) const
{
    try
    {
        StarDaySpawnConfig config = _config->GetConfigData().At(HintPaymentType::Free);
        if (mechanicMode == HintPaymentType::Purchase)
            config.SpawnMode = ParseConfigFromHintUsage();
        return config;
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning(Format("[StarDay] No stars: {0}", error.what()));
        return {};
    }
}

SpawnMode StarDayMechanicGameController::ParseConfigFromHintUsage() const
{
    return ParseSpawnMode(HintUsageTypeMapper::Parse(_usages->GetConfigData().At(HintType::Hint4).BaseMode));
}

// The board and the bag change at once; only the animation waits for its turn.
void StarDayMechanicGameController::ActivateMechanic(HintPaymentType mechanicMode, const StarDaySpawnConfig& config)
{
    _hasNewStars = true;
    _isTutorialRunning = !_settings->IsGameTutorialShown(DailyMechanicType::StarDay);
    if (_isTutorialRunning)
        _tutorials->MarkImmediateTutorial(ShowTutorialEventType::OnStartLevel);

    _input->Lock(*this);
    Sequence start;
    start.AppendInterval(SecondsBeforeStarfish).Append(GetCounterAnimation(mechanicMode));
    start.AppendCallback(this, &StarDayMechanicGameController::PlaySpawnMechanicSound)
        .Append(ActivateMechanicInWords(mechanicMode, config))
        .AppendInterval(SecondsAfterStarfish);
    if (_isTutorialRunning)
        start.AppendCallback(this, &StarDayMechanicGameController::ShowTutorial);
    else
        start.Append(_animator->PlayHideCounterAnimation());
    start.OnKill(this, [](StarDayMechanicGameController& self) { self._input->Unlock(self); });
    _start = start;
    _animations->AddAnimation(AnimationStreamType::StartGame, start);
}

Sequence StarDayMechanicGameController::GetCounterAnimation(HintPaymentType mechanicMode)
{
    return mechanicMode == HintPaymentType::Free
               ? _animator->PlayShowDailyMechanicCounterAnimation()
               : _animator->PlayShowInventoryCounterAnimation(_inventory->GetItemAmount(ItemType::Hint4));
}

Sequence StarDayMechanicGameController::ActivateMechanicInWords(
    HintPaymentType mechanicMode, const StarDaySpawnConfig& config)
{
    const bool isItem = mechanicMode == HintPaymentType::Purchase;
    const std::vector<int> indexes = StarDayWordMatcher::GetTargetWordsIndexes(
        config, int(_words->Words().size()),
        isItem ? std::optional(_inventory->GetItemAmount(ItemType::Hint4)) : std::nullopt);

    Sequence stars;
    for (const int index : indexes)
    {
        _analytics->TrackSeaStarUseEvent(isItem);
        stars.Insert(0, UpdateCharacters(config.StarCoins, *_words->Words().at(size_t(index))));
    }
    if (isItem)
    {
        stars.Insert(0, ApplyUsedHints(int(indexes.size())));
        _levels->OnHit4Used(int(indexes.size()));
    }
    return stars;
}

Sequence StarDayMechanicGameController::UpdateCharacters(int starCoins, const WordController& word)
{
    WordCharacterController& first = *word.Characters().front();
    first.Info().SetCharacterOpen();
    std::vector<Ref<Node>> starViews;
    for (WordCharacterController* letter : word.HiddenCharacters())
        starViews.emplace_back(_stars->SpawnStar(*letter, starCoins).GetNode());
    return _animator->PlayAppearAnimation(first, starViews);
}

Tween StarDayMechanicGameController::ApplyUsedHints(int usedAmount)
{
    const int before = _inventory->GetItemAmount(ItemType::Hint4);
    _inventory->UseItem(
        ItemType::Hint4, usedAmount,
        BiAnalyticsHelper::BuildOutcomeParameters(
            BiAnalyticsConsts::ToBiCurrencyString(ItemType::Hint4), CurrencySourceType::Core));
    return _animator->PlayDecreaseCounterAnimation(before, before - usedAmount);
}

void StarDayMechanicGameController::PlaySpawnMechanicSound()
{
    _sounds->PlaySound(AudioName::StarDayGameElements);
}

Task<> StarDayMechanicGameController::ShowTutorial()
{
    // An event's invitation opens soon after the stars have landed, and must not lie over the tip.
    co_await _dialogs->UntilScreenStaysFree();
    if (_isTutorialRunning)
        _animator->ShowTutorial({this, &StarDayMechanicGameController::CloseTutorial});
}

void StarDayMechanicGameController::CloseTutorial()
{
    _isTutorialRunning = false;
    _animator->HideTutorial();
    _start = _animator->PlayHideCounterAnimation();
    _settings->IsGameTutorialShown(DailyMechanicType::StarDay) = true;
    _tutorials->OnTutorialClose(ShowTutorialEventType::OnStartLevel, false);
    // Some tutorials do not follow others by themselves. They have to be started here, because the player cannot leave
    // the level while one is waiting.
    if (_tutorials->HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
        _tutorials->ShowTutorial(ShowTutorialEventType::OnStartLevel, false);
}

void StarDayMechanicGameController::OnCharacterOpen(WordCharacterController* letter)
{
    if (std::erase(_charactersWithStars, letter) > 0)
        _settings->CollectedElementsCount(DailyMechanicType::StarDay) =
            _settings->CollectedElementsCount(DailyMechanicType::StarDay) + 1;
}

void StarDayMechanicGameController::OnLevelStart()
{
    // Saved in the same call that has spent the starfish, together with what events have added to the board since.
    if (std::exchange(_hasNewStars, false))
        _levels->SaveBoard();

    const bool canHaveStars = _levels->GameType() == GameType::Base && IsMechanicUnlock();
    if (canHaveStars)
        for (const auto& word : _words->Words())
            for (const auto& letter : word->Characters())
                if (letter->Info().EventMechanicType == EventMechanicType::StarWord)
                    _charactersWithStars.push_back(letter.Get());

    if (canHaveStars && IsCurrentDailyMechanic())
    {
        _animator->StartStarDayEffect();
        return _music->EnableMusic();
    }
    _animator->StopStarDayEffect();
    _music->DisableMusic();
}

void StarDayMechanicGameController::OnLevelComplete()
{
    _isLevelComplete = true;
    if (IsCurrentDailyMechanic())
        _animator->DisableStarDayEffectHeader();
    else
        _animator->HideStarDayEffect();
}

void StarDayMechanicGameController::OnLevelClear()
{
    _start.Kill();
    _animator->ResetAnimator();
    _charactersWithStars.clear();
    if (std::exchange(_isTutorialRunning, false))
        _tutorials->MarkDeactivateTutorials(ShowTutorialEventType::OnStartLevel);
    if (std::exchange(_isLevelComplete, false))
        return;
    _animator->StopStarDayEffect();
    _music->DisableMusic();
}

void StarDayMechanicGameController::OnMechanicUpdated()
{
    _animator->HideStarDayEffect();
    _music->DisableMusic();
}
