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
class RVHintPlayerSettings;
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
    void Construct(LevelEvents& events);

    // How many more hints this level gives for videos. Uses in dives are not counted.
    int RewardedHintsLeft() const;
    bool IsRewardedHintAvailable() const override;
    RewardedPlacements GetRewardedPlacement() const;

private:
    void UpdateState();
    void ResetUsedHintsCount();
    // The document's entry for this mode; empty when a video could not bring what it promises.
    std::optional<HintRewardedConfig> FindUsableConfig() const;
    IHintStrategy* FindStrategy(HintType hintType) const;
    void UpdateRewardedHintButtonState(bool isAvailable);
    void ShowFirstUseDialog(Callback<> playVideo);
    void OnRewardedComplete();
    void UseHint(HintType hintType);
    void OnHintUsed(const HintUsedInfo& hint);
    void AddCoins(int coinsCount);

    Service<GameLevelController> _levels;
    Service<GameplayController> _gameplay;
    Service<WordsListController> _words;
    Service<HintController> _hints;
    Service<IHintUsageResolver> _resolver;
    Service<HintRewardedButtonRemoteConfig> _config;
    Service<const RemoteValues> _values;
    Service<DialogsManager> _dialogs;
    Service<PlayerSettings> _player;
    Service<RVHintPlayerSettings> _settings;
    Service<BiAnalyticsHelper> _bi;
    Service<AppAnalytics> _analytics;

    Ref<RewardedVideoHintView> _hintView;
    Ref<RewardedVideoHintButton> _videoButton;
    Ref<CoinCountView> _coinCountView;
    std::optional<HintRewardedConfig> _currentConfig;
};
