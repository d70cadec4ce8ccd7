#include "game/aquarium/screen/AquariumNavigatorController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/tank/AquariumView.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"
#include "kit/widgets/controls/Buttons.h"

#include <optional>

AquariumNavigatorController& AquariumNavigatorController::Build(Node& parent, AquariumViewController& viewController)
{
    Node& root = parent.AddNode("Navigator");
    auto& navigator = root.Add<AquariumNavigatorController>();
    navigator._viewController = viewController;
    viewController.OnAquariumShow.Add(&navigator, &AquariumNavigatorController::ChangeButtonsState);

    const auto addArrow = [&](const char* name, const char* glyph, int step) -> Node&
    {
        Button& button = AddRoundButton(root, Place::Top({88, 88}, 216, 448.f * float(step)), glyph, Colors::Ink);
        button.GetNode().SetName(name);
        button.OnClick.Add(&navigator, [step](AquariumNavigatorController& self) { self.ChangeAquarium(step); });
        return button.GetNode();
    };
    navigator._prevButton = addArrow("PreviousAquarium", "glyphs/back", -1);
    navigator._nextButton = addArrow("NextAquarium", "glyphs/forward", 1);
    return navigator;
}

void AquariumNavigatorController::OnNavBarSetup()
{
    const std::optional<AquariumId> last = TryParseEnum<AquariumId>(_settings->AquariumLastActive.Get());
    const bool isUsable = last && _aquariums->GetAquariumIndexById(*last) >= 0 && _settings->IsUnlocked(*last);
    _viewController->ShowAquariumInstant(isUsable ? *last : _aquariums->Aquariums.at(0).AquariumId);
}

void AquariumNavigatorController::OnNavBarActivate()
{
    _viewController->OnAquariumShown();
}

void AquariumNavigatorController::OnNavBarReset()
{
    _viewController->DestroyAquarium();
}

void AquariumNavigatorController::ChangeAquarium(int step)
{
    const auto target = _aquariums->TryGetRelativeAquariumId(_viewController->View()->Id, step);
    if (!target)
        return;
    const bool isOpened = _viewController->TrySwitchAquarium(*target);
    if (!isOpened)
        ShowAquariumUnavailable(*_dialogs, *_texts);
    _analytics->TrackAquariumChangeClickEvent(step > 0, isOpened);
}

void AquariumNavigatorController::ChangeButtonsState(AquariumView* view)
{
    _nextButton->SetActive(!_aquariums->IsLastAquarium(view->Id));
    _prevButton->SetActive(!_aquariums->IsFirstAquarium(view->Id));
}

void ShowAquariumUnavailable(DialogsManager& dialogs, const LocalizationUtils& texts)
{
    dialogs.ShowNotification<LayerNotificationDialog>(DialogNotificationScreen::HeaderOutScreen)
        .SetSortingLayerAndOrder(Layer::Toast, 100)
        .SetupDialog(texts.LocalizedString("Aquarium.Unavailable"));
}
