#pragma once

#include "game/dive/map/marks/DepthSecretsMarkLayers.h"

class AppAnalytics;
class DepthSecretsEnergyBarView;
class DepthSecretsStartLevelHandler;
class GameLevelController;
class GameRouterController;

// Lets a hand point at the level to play, again and again. The marks of completed levels are not updated here, because
// the map is built again before it is seen.
class DepthSecretsLevelsCursorInterceptor : public ScrollItemLifecycleInterceptor<DepthSecretsLevelView>
{
public:
    // The hand is hidden while the submarine travels.
    void SetShown(bool isShown);
    // Marks the level that the player has reached, which also shows its number.
    void UpdateViews();

    void OnEnable() override { ShowCursor(); }
    void OnDisable() override { Reset(); }

protected:
    void OnSpawnIntercepted(DepthSecretsLevelView& view) override;

private:
    DepthSecretsLevelView* FindCurrentLevelView() const;
    void ShowCursor();
    void Reset();

    Service<const DepthSecretsProgressService> _progress;
    Service<const DepthSecretsRemoteConfig> _config;
    PoolRef<DepthSecretsLevelView> _currentLevelView;
    bool _isShown = false;
};

// A tap on the current level pays for it and starts it.
class DepthSecretsStartLevelInterceptor : public ScrollItemLifecycleInterceptor<DepthSecretsLevelView>
{
public:
    explicit DepthSecretsStartLevelInterceptor(DepthSecretsEnergyBarView& energy);

protected:
    void OnSpawnIntercepted(DepthSecretsLevelView& view) override;
    void OnRemoveIntercepted(DepthSecretsLevelView& view) override { view.Clicked.RemoveAll(this); }

private:
    void OnClicked(int levelId);
    void StartLevel(int levelId);

    Ref<DepthSecretsEnergyBarView> _energy;
    Service<DepthSecretsStartLevelHandler> _startHandler;
    Service<GameRouterController> _router;
    Service<GameLevelController> _game;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;
};
