#include "app/start/SplashScreenController.h"

#include "app/MainStage.h"
#include "app/start/AppBootstrap.h"
#include "base/log/Dbg.h"
#include "engine/app/App.h"
#include "game/consent/tracking/SplashScreenATTController.h"
#include "game/screens/splash/AwaitTapOnSplashScreen.h"
#include "game/screens/splash/SplashView.h"
#include "kit/application/Consts.h"
#include "kit/player/PacksConfig.h"

namespace
{
// The bar rises to the first mark at once, and to the second when the services are ready.
constexpr float ServicesMark = 0.45f;
constexpr float SceneMark = 0.99f;
constexpr float RiseSeconds = 0.15f;
}

SplashScreenController& SplashScreenController::Build(Node& parent)
{
    Node& node = SplashView::Build(parent).GetNode();
    // Both stay switched off on this platform.
    AwaitTapOnSplashScreen::Build(node);
    SplashScreenATTController::Build(node);
    return node.Add<SplashScreenController>();
}

void SplashScreenController::Construct(const PacksConfig& packs, Random& random)
{
    _packIcon = packs.Packs.at(random.Range(0, packs.PacksCount())).IconSprite;
}

void SplashScreenController::OnStart()
{
    Find<SplashView>()->ShowPack(_packIcon);
    Run();
}

Task<> SplashScreenController::Run()
{
    try
    {
        const Tween rise = Tween::Value(this, 0.f, ServicesMark, RiseSeconds, &SplashScreenController::RaiseProgress);
        co_await rise.Wait(_quitting.Token());
        co_await _bootstrap->Start(_quitting.Token());
        _bootstrap->InitAdvertising(_quitting.Token());
        co_await LoadMainScene();
    }
    catch (const TaskCancelled&)
    {
        Dbg::Log(Consts::RCTag, "SplashScreenController.Start canceled: application is quitting");
    }
}

Task<> SplashScreenController::LoadMainScene()
{
    const Tween rise = Tween::Value(this, ServicesMark, SceneMark, RiseSeconds, &SplashScreenController::RaiseProgress);
    co_await rise.Wait(_quitting.Token());
    co_await _bootstrap->RequestNotificationPermission().With(_quitting.Token());
    RaiseProgress(1);
    _app->Show(
        "Main",
        [icon = _packIcon](Stage& stage)
        {
            BuildMainStage(stage);
            // The last picture of the splash fades over the first one of the game.
            SplashView& splash = SplashView::Build(stage.Nodes.Root());
            splash.GetNode().SetLayer(Layer::Loading);
            splash.ShowPack(icon);
            splash.ShowProgress(1, "100%");
            splash.FadeAway(stage.Services.Get<InputController>());
        });
}

void SplashScreenController::RaiseProgress(float progress)
{
    _progress = std::max(_progress, progress);
    Find<SplashView>()->ShowProgress(_progress, Format("{0:d}%", int(_progress * 100)));
}
