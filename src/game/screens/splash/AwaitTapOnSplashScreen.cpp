#include "game/screens/splash/AwaitTapOnSplashScreen.h"

#include "engine/controls/ClickArea.h"
#include "kit/widgets/Shapes.h"

AwaitTapOnSplashScreen& AwaitTapOnSplashScreen::Build(Node& parent)
{
    Node& node = parent.AddNode("TapHint");
    auto& hint = node.Add<AwaitTapOnSplashScreen>();
    node.Add<ClickArea>().OnClick.Add(&hint, &AwaitTapOnSplashScreen::OnTap);
    AddLabel(node, Place::Bottom({900, 60}, 64), Style::SplashText, "Loading.Tap", Colors::White);
    node.SetActive(false);
    return hint;
}

void AwaitTapOnSplashScreen::OnTap()
{
    GetNode().SetActive(false);
    OnScreenTap();
}
