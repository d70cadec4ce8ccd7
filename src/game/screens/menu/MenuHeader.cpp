#include "game/screens/menu/MenuHeader.h"

#include "engine/layout/SafeArea.h"
#include "game/player/coins/CoinsCounterService.h"
#include "game/screens/menu/PlayerProfileButtonView.h"
#include "game/widgets/Buttons.h"
#include "game/widgets/Counter.h"

namespace
{
// Keeps a counter at the number of coins that the player sees.
class CoinsText : public Component
{
public:
    void Construct(CoinsCounterService& coins)
    {
        coins.OnCoinsCounterTextChanged.Add(Find<Counter>(), &Counter::SetText);
        Find<Counter>()->SetText(std::to_string(coins.CoinsCounterValue()));
    }
};
}

Button& AddMenuHeader(Node& parent)
{
    Node& header = parent.AddNode("Header");
    header.Add<SafeAreaFitter>();
    PlayerProfileButtonView::Build(header, Place::TopLeft({112, 112}, 40, 64));
    Node& coins = AddCounter(header, Place::TopRight({}, 176, 80), "icons/coin").GetNode();
    coins.SetName("CoinCounter");
    coins.Add<CoinsText>();
    Button& settings = AddIconButton(header, Place::TopRight({112, 112}, 40, 64), "glyphs/gear", Colors::InkSoft);
    settings.GetNode().SetName("SettingsButton");
    return settings;
}
