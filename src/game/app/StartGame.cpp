#include "game/app/StartGame.h"

#include "engine/app/App.h"
#include "engine/tweens/Tween.h"
#include "game/screens/splash/SplashView.h"

namespace
{
// Fills the bar.
class Splash : public Component
{
public:
    void OnStart() override
    {
        auto& view = *Find<SplashView>();
        view.SetTitle("Filling the cove …");
        Tween::Value(this, 0.f, 1.f, 1.2f, &Splash::Show);
    }

private:
    void Show(float progress) { Find<SplashView>()->ShowProgress(progress, std::to_string(int(progress * 100)) + "%"); }
};
}

void StartGame(App& app)
{
    app.Show("Splash", [](Stage& stage) { SplashView::Build(stage.Nodes.Root()).GetNode().Add<Splash>(); });
}
