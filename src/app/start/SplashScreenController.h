#pragma once

#include "base/tasks/Task.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/nodes/Component.h"

class App;
class AppBootstrap;
class PacksConfig;
class Random;

// Shows the splash screen, fills its bar while the services start, and then opens the main scene.
class SplashScreenController : public Component
{
public:
    static SplashScreenController& Build(Node& parent);
    void Construct(const PacksConfig& packs, Random& random);

    void OnStart() override;
    void OnQuit() override { _quitting.Cancel(); }

private:
    Task<> Run();
    Task<> LoadMainScene();
    // Ignores lower values, so that the bar never moves back.
    void RaiseProgress(float progress);

    Service<App> _app;
    Service<AppBootstrap> _bootstrap;
    std::string _packIcon;
    float _progress = 0;
    CancelSource _quitting;
};
