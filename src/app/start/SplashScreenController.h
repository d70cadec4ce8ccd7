#pragma once

#include "base/tasks/Task.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/nodes/Component.h"

class App;
class AppBootstrap;
class PacksConfig;
class Random;
class SplashView;

// Leads from the first picture to the main scene: fills the bar while the services start.
class SplashScreenController : public Component
{
public:
    static SplashScreenController& Build(Node& parent);
    void Construct(App& app, AppBootstrap& bootstrap, const PacksConfig& packs, Random& random);

    void OnStart() override;
    void OnQuit() override { _quitting.Cancel(); }

private:
    Task<> Run();
    Task<> LoadMainScene();
    // The bar never falls.
    void RaiseProgress(float progress);

    App* _app = nullptr;
    AppBootstrap* _bootstrap = nullptr;
    std::string _packIcon;
    float _progress = 0;
    CancelSource _quitting;
};
