#include "game/aquarium/progress/AquariumCompleteController.h"

#include "engine/controls/ClickArea.h"
#include "engine/drawing/shapes/ParticleView.h"
#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/aquarium/progress/AquariumCompleteAnimator.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/tank/AquariumTemplatesConfig.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/effects/LightEffect.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"

#include <vector>

AquariumCompleteController& AquariumCompleteController::Build(
    Node& parent, AquariumViewController& viewController, Node& controls)
{
    Node& root = parent.AddNode("AquariumComplete");
    root.SetMask(true);
    root.Add<ClickArea>();
    auto& complete = root.Add<AquariumCompleteController>();
    complete._viewController = viewController;

    Node& effects = root.AddNode("Effects", Place::Top({}, 300));
    LightEffect::AddTo(effects, Place::Center({1900, 1900})).Setup(Colors::Glow);
    const ParticleStyle stars{
        .Picture = "icons/star",
        .Rate = 4,
        .Burst = 14,
        .Life = {1.4f, 2.4f},
        .Speed = {240, 480},
        .Gravity = -240,
        .Size = {32, 64},
        .Spin = {-90, 90}};
    effects.Add<ParticleView>(stars);

    // Both cards end above the water in which the animals swim.
    Node& cards = root.AddNode("Cards").Add<SafeAreaFitter>().GetNode();
    Node& title = AddCard(cards, Place::Center({}), CardKind::Gold).GetNode();
    title.SetPlace(Place::OnScreen({72, 80, 936, 152}, {0.5f, 0}, {0.5f, 0}));
    AddLabel(title, Place::Fill(40, 8, 40, 16), Style::MainButton, "Aquarium.Complete.Title");

    Node& newAquariumCard = AddCard(cards, Place::OnScreen({72, 248, 936, 184}, {0.5f, 0}, {0.5f, 0})).GetNode();
    complete._newAquariumIcon = AddImage(newAquariumCard, Place::Left({144, 144}, 32, 4), "");
    complete._newAquariumText =
        AddLabel(newAquariumCard, Place::Fill(216, 16, 32, 24), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    complete._newAquariumText->SetFit(TextFit::Paragraph);

    Button& button = AddButton(
        root, Place::OnScreen({260, 1656, 560, 152}, {0.5f, 1}, {0.5f, 1}), Coral, "Aquarium.Complete.Continue",
        {.Name = "ContinueButton"});
    button.OnClick.Add(&complete, &AquariumCompleteController::OnContinueClick);

    root.Add<AquariumCompleteAnimator>(
        controls, effects, std::vector<Ref<Node>>{title, newAquariumCard}, button.GetNode());
    root.SetActive(false);
    return complete;
}

Sequence AquariumCompleteController::CompleteAquarium(AquariumId unlockedAquariumId)
{
    _unlockedAquariumId = unlockedAquariumId;
    _newAquariumIcon->SetPicture(AquariumTemplatesConfig::Get(unlockedAquariumId).Icon);
    SetText(
        *_newAquariumText,
        {"Aquarium.Complete.NewAquarium", _texts->LocalizedString(AquariumTitleKey(unlockedAquariumId))});
    _navBar->SetHomeAvailable(false);
    return Find<AquariumCompleteAnimator>()->PlayShowAquariumComplete();
}

// The screen closes during the celebration when progress from another device is restored.
void AquariumCompleteController::OnNavBarReset()
{
    if (IsShown())
        Find<AquariumCompleteAnimator>()->PlayHideAquariumComplete().Complete();
}

void AquariumCompleteController::OnContinueClick()
{
    _analytics->TrackAquariumCompleteScreenClickEvent(_viewController->View()->Id);
    Find<AquariumCompleteAnimator>()
        ->PlayHideAquariumComplete()
        .HoldInput(*_input, *this)
        .OnComplete(this, &AquariumCompleteController::OnHidden);
}

void AquariumCompleteController::OnHidden()
{
    _viewController->TrySwitchAquarium(_unlockedAquariumId);
    _navBar->SetHomeAvailable(true);
}
