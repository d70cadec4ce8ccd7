#pragma once

#include "base/tasks/Task.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/nodes/Component.h"

class App;
class AppBootstrap;
class PacksConfig;
class Random;

// Leads from the first picture to the main scene: fills the bar while the services start.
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
    // The bar never falls.
    void RaiseProgress(float progress);

    Service<App> _app;
    Service<AppBootstrap> _bootstrap;
    std::string _packIcon;
    float _progress = 0;
    CancelSource _quitting;
};
