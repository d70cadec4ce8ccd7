#include "game/dive/DepthSecretsScreenRoutingController.h"

#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/dive/energy/DepthSecretsEnergyViewBase.h"
#include "game/dive/map/DepthSecretsGameProgressController.h"
#include "game/dive/map/water/DepthSecretsBackgrounds.h"
#include "game/dive/map/water/DepthSecretsDecors.h"
#include "game/dive/map/water/DepthSecretsFishes.h"
#include "game/dive/map/water/DepthSecretsMapTicker.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Items get their views when they are this close to the screen.
constexpr float LayerMargin = 500;
constexpr float SurfaceHeight = 320;

template <class T>
Node& AddMapLayer(Node& content, std::string name)
{
    return content.AddNode(std::move(name)).Add<T>(LayerMargin).GetNode();
}

void AddMapPool(Node& parent)
{
    auto& pool = parent.AddNode("MapPool").Add<ScrollViewsPool>();
    pool.AddTemplate<DepthSecretsBackgroundView>();
    pool.AddTemplate<DepthSecretsDecorView>();
    pool.AddTemplate<DepthSecretsFishEmitterView>();
    pool.AddTemplate<DepthSecretsFishView>();
    pool.AddTemplate<DepthSecretsLevelView>();
    pool.AddTemplate<DepthSecretsDepthPointView>();
    pool.AddTemplate<DepthSecretsRewardBubbleView>();
    pool.AddTemplate<DepthSecretsSubmarineBubbleParticleView>();
}

// The upper edge of the map, from which the route comes down.
void AddTopWaves(Node& content)
{
    // Moves down with the header if a camera takes the top of the screen.
    Node& surface = content.AddNode("Surface").Add<SafeAreaFitter>().GetNode();
    Node& waves = surface.AddNode("TopWaves", Place::TopRow(SurfaceHeight));
    AddColorRect(waves, Place::Fill(0, -SurfaceHeight, 0, 100), Colors::Ocean);
    Node& edge = AddImage(waves, Place::BottomRow(60, 102), "scenes/waves", Colors::Ocean).GetNode();
    edge.SetScale({1, -1});
}
}

DepthSecretsScreenRoutingController& DepthSecretsScreenRoutingController::Build(Node& page, const NavBarTab& tab)
{
    auto& screen = page.AddNode("DiveScreen").Add<DepthSecretsScreenRoutingController>();
    Node& pane = screen.Pane();
    AddMapPool(screen.GetNode());
    pane.Add<DepthSecretsMapTicker>();

    Node& map = pane.AddNode("DiveMap");
    Node& content = map.AddNode("Water", Place::TopRow(0));
    map.Add<ScrollView>(content, ScrollView::Axis::Vertical, ScrollView::Edge::Clamped);
    map.Add<ScreenScrollController>();
    auto& scroll = map.Add<DepthSecretsLevelsScreenScrollController>();
    AddMapLayer<DepthSecretsBackgroundsScrollController>(content, "Bands")
        .Add<DepthSecretsBackgroundInterceptor>(SurfaceHeight);
    AddMapLayer<DepthSecretsDecorsScrollController>(content, "Decors");
    AddMapLayer<DepthSecretsFishEmittersScrollController>(content, "FishEmitters");
    // Hides the fish that swim too low.
    AddImage(content, Place::BottomRow(970), "map/sea-floor");
    auto& line = DepthSecretsLevelsScreenLineView::Build(content);
    AddTopWaves(content);
    Node& depthPoints = AddMapLayer<DepthSecretsDepthPointsScrollController>(content, "DepthPoints");
    Node& levels = AddMapLayer<DepthSecretsLevelsScrollController>(content, "Levels");
    auto& submarine =
        DepthSecretsSubmarineView::Build(content).GetNode().Add<DepthSecretsSubmarineMovementController>();
    map.Add<BlackoutScrollController>(AddImage(pane, Place::TopRow(360), "scenes/shade-top"), SurfaceHeight / 2);
    // Sets off the selected tab, which has the same colour as the water.
    AddImage(pane, Place::BottomRow(280, 140), "scenes/shade-bottom");

    Node& header = pane.AddNode("Header").Add<SafeAreaFitter>().GetNode();
    AddBackButton(header).OnClick.Add(&screen, &DepthSecretsScreenRoutingController::OnBackButtonClick);
    AddLabel(header, Place::Top({520, 64}, 68), Style::SaleTitle, "NavBar.Dive", Colors::White);
    Label& depth = AddLabel(header, Place::Top({520, 44}, 126), Style::HeaderLine, "", Colors::White);
    depth.GetNode().SetName("DiveDepth");
    screen._energy =
        DepthSecretsEnergyBarView::Build(header, Place::TopRight({}, 40, 80), DepthSecretsTimerPlacement::LevelsScreen);
    auto& coins = AddHideableCoinsCountView(header, 256);
    auto& bag = AddHideableInventoryButton(header, 240, ButtonPlace::DepthSecrets);

    auto& cursor = levels.Add<DepthSecretsLevelsCursorInterceptor>();
    levels.Add<DepthSecretsStartLevelInterceptor>(*screen._energy);
    levels.Add<DepthSecretsLineRebuildInterceptor>(line);
    auto& rewards = depthPoints.Add<DepthSecretsRewardController>(*screen._energy, coins, bag, pane.AddNode("Effects"));
    auto& movement = map.Add<DepthSecretsLevelsScreenMovementController>(submarine, scroll, cursor, line);
    map.Add<DepthSecretsGameProgressController>(scroll, movement, rewards, cursor, depth);

    screen.SetLockable(tab);
    return screen;
}

void DepthSecretsScreenRoutingController::OnNavBarActivate()
{
    _unLockers->UpdateLockers(UnLockerUpdateEvent::OnDiveEnabled);
    _energy->UpdateView();
    _badge->RemoveNotification(DiveNotificationProvider::EnergyFullKey);
    OnNavBarThaw();
}

void DepthSecretsScreenRoutingController::OnBackButtonClick()
{
    _analytics->TrackMainScreenBackClickEvent("depth");
    OnHome();
}

void DepthSecretsScreenRoutingController::ChangeMusic(AudioName from, AudioName to)
{
    // A page is frozen twice: when the player begins to drag it, and when another page is selected.
    if (std::exchange(_music, to) != to)
        _sounds->ChangeSound({0.3f, Ease::Linear, from, to});
}
