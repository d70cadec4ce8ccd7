#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/analytics/LevelStateType.h"
#include "game/hints/IHintStrategy.h"
#include "game/hints/usage/SwitchHintStrategyFactory.h"

class AppAnalytics;
class BlackScreen;
class CoinCountView;
class DialogsManager;
class GameLevelController;
class GameplayController;
class HintButtonView;
class IHintUsageResolver;
class InputController;
class InventoryController;
class LevelEvents;
class NoMoneyHintBehaviourRemoteConfig;
class OpenedCharactersProcessor;
class PacksConfig;
class PlayerSettings;
class PromotionsDialogPlacementController;
class WordCharacterController;

// Uses the helpers of a level and takes their price: one from the inventory, or else coins. The letters that were paid
// for are saved in the same call.
class HintController : public Component
{
public:
    HintController(std::vector<Ref<HintButtonView>> hintButtons, CoinCountView& coinCountView);
    void Construct(LevelEvents& events);

    const std::vector<Ref<HintButtonView>>& HintButtons() const { return _hintButtons; }

    void OnHintClick(HintButtonView* button);
    // Uses a hint that a video has paid for.
    void OnRVHintClick(HintType hintType);
    // Saves with the board which hint a video has paid for, until its letters are chosen; None clears it. If the player
    // has already left the level, the helper goes to their inventory instead.
    void SetOwedHint(HintType hintType);
    bool CanUseForVideo(HintType hintType) const { return FindRewardedStrategy(hintType) != nullptr; }
    // The letters that this hint would open after a video; empty when it cannot be used in this mode.
    std::vector<HintAffectedCharacterInfo> GetCharactersForHint(HintType hintType) const;
    // Uses a hint as a gift: its letters open at once, and nothing is paid or reported.
    void UseHint(IHintStrategy& hintStrategy);

    // The current mode, as reports name it.
    LevelType ParseGameToLevelType() const;
    int TotalLevelNumber() const;
    bool IsReportedLevel() const;

private:
    void UpdateState();
    void OpenPaidLetters();
    Task<> UseOwedHint();
    void OnCharacterOpen(WordCharacterController* letter);
    void ShowLockMessage(const HintButtonView& button);
    void OnNoMoneyBehaviour(Callback<> useHintAction);
    void OnHintUsed(const HintButtonView& button, int hintCost, int levelId);
    void OnRewardedHintUsed(const HintUsedInfo& hint);
    IHintStrategy* FindRewardedStrategy(HintType hintType) const;
    HintUseInfo MakeUseInfo(HintType hintType, Node& button) const;

    std::vector<Ref<HintButtonView>> _hintButtons;
    Ref<CoinCountView> _coinCountView;

    Service<GameLevelController> _levels;
    Service<GameplayController> _gameplay;
    Service<WordsListController> _words;
    Service<OpenedCharactersProcessor> _openedCharacters;
    Service<InventoryController> _inventory;
    Service<PromotionsDialogPlacementController> _promotions;
    Service<DialogsManager> _dialogs;
    Service<const PacksConfig> _packs;
    Service<IHintUsageResolver> _resolver;
    Service<NoMoneyHintBehaviourRemoteConfig> _noMoney;
    Service<PlayerSettings> _player;
    Service<InputController> _input;
    Service<BlackScreen> _blackScreen;
    Service<const LocalizationController> _texts;
    Service<AppAnalytics> _analytics;
};
