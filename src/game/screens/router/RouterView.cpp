#include "game/screens/router/RouterView.h"

#include "game/screens/router/GameRouterController.h"

RouterView& RouterView::AddTo(Node& screen, RouterElementType type)
{
    screen.Add<RouterObjectsManager>().UpdateListeners();
    return screen.Add<RouterView>(type);
}

void RouterView::Construct(GameRouterController& router)
{
    router.RegisterScreen(*this, _type);
}

Tween RouterView::ShowRouterElement(bool isAnimated)
{
    GetNode().SetActive(true);
    Objects().InvokeSetupEvent();
    if (isAnimated)
    {
        GetNode().SetOpacity(0);
        return Tween::Fade(*this, 1, _config->BaseShowDuration)
            .OnComplete(this, [](RouterView& self) { self.OnViewShown(); });
    }
    GetNode().SetOpacity(1);
    OnViewShown();
    return {};
}

Tween RouterView::HideRouterElement(bool isAnimated)
{
    if (isAnimated)
    {
        GetNode().SetOpacity(1);
        return Tween::Fade(*this, 0, _config->BaseHideDuration).OnComplete(this, &RouterView::OnHidden);
    }
    GetNode().SetActive(false);
    GetNode().SetOpacity(0);
    return {};
}

void RouterView::OnHidden()
{
    Objects().InvokeResetEvent();
    GetNode().SetActive(false);
}
