#pragma once

#include "engine/nodes/Component.h"
#include "game/advertising/AdPlacements.h"
#include "game/hints/offers/HintRewardedButtonRemoteConfig.h"

class AppAnalytics;
class BiAnalyticsHelper;
class CoinCountView;
class DialogsManager;
class GameLevelController;
class GameplayController;
class HintController;
class IHintStrategy;
class IHintUsageResolver;
class LevelEvents;
class PlayerSettings;
class RemoteValues;
class RewardedVideoHintButton;
class RewardedVideoHintView;
class WordsListController;
struct HintUsedInfo;

class IRewardedVideoHintController
{
public:
    virtual ~IRewardedVideoHintController() = default;
    virtual bool IsRewardedHintAvailable() const = 0;
};

// The video button of a level: a video brings a hint or some coins, as its document says for the mode.
class RewardedVideoHintController : public Component, public IRewardedVideoHintController
{
public:
    static RewardedVideoHintController& Build(Node& parent, const Place& place, CoinCountView& coinCountView);
    void Construct(
        GameLevelController& levels, GameplayController& gameplay, WordsListController& words, LevelEvents& events,
        HintController& hints, IHintUsageResolver& resolver, HintRewardedButtonRemoteConfig& config,
        const RemoteValues& values, DialogsManager& dialogs, PlayerSettings& player, BiAnalyticsHelper& bi,
        AppAnalytics& analytics);

    // In this level. Dives are not counted.
    int RewardedHintsLeft() const;
    bool IsRewardedHintAvailable() const override;
    RewardedPlacements GetRewardedPlacement() const;

private:
    void UpdateState();
    // The entry of this mode, if a video would bring what it promises.
    std::optional<HintRewardedConfig> FindUsableConfig() const;
    IHintStrategy* FindStrategy(HintType hintType) const;
    void UpdateRewardedHintButtonState(bool isAvailable);
    void ShowFirstUseDialog(Callback<> playVideo);
    void OnRewardedComplete();
    void UseHint(HintType hintType);
    void OnHintUsed(const HintUsedInfo& hint);
    void AddCoins(int coinsCount);

    GameLevelController* _levels = nullptr;
    GameplayController* _gameplay = nullptr;
    WordsListController* _words = nullptr;
    HintController* _hints = nullptr;
    IHintUsageResolver* _resolver = nullptr;
    HintRewardedButtonRemoteConfig* _config = nullptr;
    const RemoteValues* _values = nullptr;
    DialogsManager* _dialogs = nullptr;
    PlayerSettings* _player = nullptr;
    BiAnalyticsHelper* _bi = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<RewardedVideoHintView> _hintView;
    Ref<RewardedVideoHintButton> _videoButton;
    Ref<CoinCountView> _coinCountView;
    std::optional<HintRewardedConfig> _currentConfig;
};
