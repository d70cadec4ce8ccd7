#include "game/aquarium/dialogs/AquariumShowcaseDialogController.h"

#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/screen/AquariumNavigatorController.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "game/aquarium/tank/AquariumTemplatesConfig.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/PressLook.h"

#include <utility>

AquariumPreviewView& AquariumPreviewView::Build(Node& parent, AquariumId id, const Callback<AquariumId>& onClick)
{
    Node& root = parent.AddNode(EnumName(id) + "Preview", Place::Center({432, 456}));
    auto& view = root.Add<AquariumPreviewView>(id);
    root.Add<Button>().OnClick.Add([onClick, id] { onClick(id); });
    root.Add<ButtonAudioController>(AudioName::ButtonCommon);

    Node& card = AddCard(root, Place::Fill()).GetNode();
    root.Add<PressLook>(card);
    view._picture = AddImage(card, Place::Top({320, 320}, 24), AquariumTemplatesConfig::Get(id).Icon).GetNode();
    view._lock = AddImage(card, Place::TopRight({80, 80}, 24, 24), "map/lock-mark").GetNode();
    AddLabel(card, Place::BottomRow(96, 16, 20, 20), Style::RowValue, Phrase::Key(AquariumTitleKey(id)));
    view._frame = AddImage(card, Place::Fill(-4, -4, -4, -4), "panels/frame").GetNode();
    return view;
}

void AquariumPreviewView::Setup(bool isUnlocked, bool isSelected)
{
    constexpr float selectedScale = 1.04f;
    constexpr float lockedOpacity = 0.55f;
    _picture->SetGrey(!isUnlocked);
    _picture->SetOpacity(isUnlocked ? 1 : lockedOpacity);
    _lock->SetActive(!isUnlocked);
    _frame->SetActive(isSelected);
    GetNode().SetScale(isSelected ? selectedScale : 1);
}

AquariumShowcaseDialogController& AquariumShowcaseDialogController::Build(Node& parent)
{
    auto& dialog = AddScreenDialog<AquariumShowcaseDialogController>(parent);
    Node& water = dialog.Panel().AddNode("Water");
    water.SetCachedAsPicture(true);
    AddImage(water, Place::Fill(), "scenes/water-bright");
    AddImage(water, Place::Stretch({0, 0.2f}, {1, 1}), "scenes/shafts").SetAlpha(0.8f);

    Node& panel = dialog.Panel().AddNode("Panel").Add<SafeAreaFitter>().GetNode();
    AddLabel(panel, Place::Top({720, 112}, 64), Style::Title, "Dialog.Aquarium.Showcase.Title");
    dialog.AddCloseButton(AddBackButton(panel, "CloseButton"));
    dialog._previewsContainer = panel.AddNode("Previews", Place::Center({920, 1480}, {0, -64}));
    return dialog;
}

// Two previews in each row; a single one in the last row is centred.
void AquariumShowcaseDialogController::OnInitialize()
{
    constexpr Vec2 pitch{488, 512};
    BaseDialogController::OnInitialize();
    const Callback<AquariumId> onClick{this, &AquariumShowcaseDialogController::OnPreviewClick};
    const size_t count = _aquariums->Aquariums.size();
    for (size_t i = 0; i < count; ++i)
    {
        auto& preview = GetNode().GetScene().Create<AquariumPreviewView>(
            *_previewsContainer, _aquariums->Aquariums[i].AquariumId, onClick);
        const bool isAlone = i + 1 == count && i % 2 == 0;
        const Vec2 cell{isAlone ? 0 : float(i % 2) - 0.5f, float((count - 1) / 2) / 2 - float(i / 2)};
        preview.GetNode().SetPosition(cell * pitch);
        _previews.push_back(preview);
    }
}

void AquariumShowcaseDialogController::OnSetup()
{
    _viewController = nullptr;
    SetupPreviews({});
}

void AquariumShowcaseDialogController::SetupDialog(AquariumViewController& viewController)
{
    _viewController = viewController;
    SetupPreviews(viewController.View()->Id);
}

void AquariumShowcaseDialogController::SetupPreviews(std::optional<AquariumId> current)
{
    for (const auto& preview : _previews)
        preview->Setup(_settings->IsUnlocked(preview->Id), preview->Id == current);
}

void AquariumShowcaseDialogController::OnDialogAnimationComplete()
{
    if (IsOpened())
        SetScreenVisible(false);
}

void AquariumShowcaseDialogController::CloseDialogByManager(Callback<> onComplete)
{
    SetScreenVisible(true);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

// What the dialog covers completely need not be drawn.
void AquariumShowcaseDialogController::SetScreenVisible(bool isVisible)
{
    if (std::exchange(_isScreenHidden, !isVisible) == isVisible)
        _router->SetCurrentRouterElementVisible(isVisible);
}

void AquariumShowcaseDialogController::OnPreviewClick(AquariumId id)
{
    _analytics->TrackAquariumClick(id);
    if (!_settings->IsUnlocked(id))
        return ShowAquariumUnavailable(Dialogs(), *_texts);
    if (_viewController)
        _viewController->TrySwitchAquarium(id);
    _analytics->TrackAquariumAllAquariumsChangeClickEvent(id);
    CloseDialog();
}
