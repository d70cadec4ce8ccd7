#include "game/aquarium/screen/AquariumScreenContent.h"

#include "engine/layout/SafeArea.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/aquarium/progress/AquariumCompleteController.h"
#include "game/aquarium/progress/AquariumProgressAnimator.h"
#include "game/aquarium/progress/AquariumProgressController.h"
#include "game/aquarium/progress/AquariumProgressView.h"
#include "game/aquarium/screen/AquariumHeaderController.h"
#include "game/aquarium/screen/AquariumNavigatorController.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/shop/AquariumItemShopController.h"
#include "game/aquarium/tank/AquariumView.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
// Shows the name of the current aquarium on the label of its node.
class AquariumNavigationView : public Component
{
public:
    void Setup(AquariumView* view) { SetText(*Find<Label>(), Phrase::Key(AquariumTitleKey(view->Id))); }
};

// Bubbles rise from the floor while an aquarium is shown.
class AquariumParticleView : public Component
{
public:
    static void Build(Node& parent, AquariumViewController& viewController)
    {
        const ParticleStyle bubbles{
            .Picture = "map/bubble-small",
            .Rate = 1.2f,
            .ShapeSize = {1000, 80},
            .Life = {4, 7},
            .Speed = {50, 100},
            .Direction = {86, 94},
            .Size = {14, 32},
            .EndScale = 1.3f};
        Node& node = parent.AddNode("Bubbles", Place::Bottom({}, 540));
        node.Add<ParticleView>(bubbles);
        node.SetActive(false);
        auto& view = node.Add<AquariumParticleView>();
        viewController.OnAquariumShow.Add(&view, [](AquariumParticleView& self) { self.ChangeParticleState(true); });
        viewController.OnAquariumHide.Add(&view, [](AquariumParticleView& self) { self.ChangeParticleState(false); });
    }

private:
    void ChangeParticleState(bool isOn)
    {
        GetNode().SetActive(isOn);
        if (isOn)
            Find<ParticleView>()->Play();
    }
};

Node& AddAquariumTitleCard(Node& parent, AquariumViewController& viewController)
{
    Node& card = AddCard(parent, Place::Top({776, 120}, 200)).GetNode();
    card.SetName("TitleCard");
    Node& title = AddLabel(card, Place::TopRow(72, 20, 32, 32), Style::ComboCounter).GetNode();
    title.SetName("AquariumTitle");
    viewController.OnAquariumShow.Add(&title.Add<AquariumNavigationView>(), &AquariumNavigationView::Setup);
    return card;
}
}

AquariumCompleteController& AddAquariumScreenContent(Node& parent, const AquariumScreenExits& exits)
{
    AquariumViewController& viewController = AquariumViewController::Build(parent);
    AquariumParticleView::Build(parent, viewController);

    Node& controls = parent.AddNode("Controls");
    Node& top = controls.AddNode("Top").Add<SafeAreaFitter>().GetNode();
    auto& header = AquariumHeaderController::Build(top, viewController, exits.OnBack);
    auto& progressView = AquariumProgressView::Build(AddAquariumTitleCard(top, viewController));
    auto& complete = AquariumCompleteController::Build(parent, viewController, controls);

    // The progress is built before the navigator, so that it already knows that the screen is in view when the
    // navigator shows the aquarium again.
    Node& progress = top.AddNode("Progress");
    progress.Add<AquariumProgressController>(viewController, progressView);
    auto& animator = progress.Add<AquariumProgressAnimator>(header, progressView, complete);
    AquariumItemShopController::Build(controls, viewController, animator, exits.OnPlay);
    AquariumNavigatorController::Build(top, viewController);
    return complete;
}
