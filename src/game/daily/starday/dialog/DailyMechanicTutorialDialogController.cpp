#include "game/daily/starday/dialog/DailyMechanicTutorialDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/dialog/StarDayInfoView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Switch.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float MechanicButtonSeconds = 0.3f;

void RequireStarDay(DailyMechanicType type, const char* message)
{
    if (type != DailyMechanicType::StarDay)
        throw RangeError(Format(message, EnumName(type)));
}
}

IDailyMechanicInfoView& DialogElementsFactory::CreateInfoView(DailyMechanicType type, Node& container)
{
    RequireStarDay(type, "Can't create info view by type {0}");
    _infoView = _pool->GetFromPool<StarDayInfoView>(container);
    return *_infoView;
}

void DialogElementsFactory::DestroyInfoView(DailyMechanicType type)
{
    if (!_infoView)
        return;
    RequireStarDay(type, "Can't destroy info view by type {0}");
    _pool->ReturnToPool(*std::exchange(_infoView, nullptr));
}

Color DialogElementsFactory::GetTitleColor(DailyMechanicType type) const
{
    RequireStarDay(type, "Can't find color by type {0}");
    return _starDayConfig.DefaultViewsColor;
}

AudioName DialogElementsFactory::GetDialogInAudio(DailyMechanicType type) const
{
    RequireStarDay(type, "Can't find audio by type {0}");
    return _starDayConfig.Sounds.DialogIn;
}

DailyMechanicTutorialDialogController& DailyMechanicTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DailyMechanicTutorialDialogController>(
        parent, {.Title = "Event.StarDay.StartScreen.EventName", .Height = 1160, .ClosesOnBackgroundClick = false});
    dialog._dialogElementsFactory = dialog.GetNode().Add<DialogElementsFactory>();

    Node& panel = dialog.Panel();
    for (Image* image : panel.FindAllInSubtree<Image>())
        if (image->PictureName() == "panels/dialog-head")
            dialog._titleBackground = image;
    dialog._tutorialScreensContainer = panel.AddNode("Pages", Place::Top(StarDayInfoView::PageSize, 208));
    dialog._tutorialScreensContainer->SetMask(true);

    Node& row = panel.AddNode("DontShow", Place::Bottom({680, 104}, 232));
    AddLabel(
        row, Place::Fill(0, 0, 152, 0), Style::SecondLine, "Event.StarDay.Tutorial.DontShow", Colors::InkSoft,
        AlignX::Left);
    dialog._dontShowToggle = AddSwitch(row, Place::Right({}), true);

    dialog._actionButton =
        AddButton(panel, Place::Bottom({680, 152}, 56), Coral, "Further.Title", {.Name = "ActionButton"});
    dialog._actionButton->OnClick.Add(&dialog, &DailyMechanicTutorialDialogController::OnActionClick);
    return dialog;
}

void DailyMechanicTutorialDialogController::ShowDialog(Callback<> onComplete)
{
    Setup();
    SetSounds(_dialogElementsFactory->GetDialogInAudio(_currentMechanicType), AudioName::DialogOut);
    BaseDialogController::ShowDialog(std::move(onComplete));
}

void DailyMechanicTutorialDialogController::Setup()
{
    // The day may have ended in this very moment.
    const DailyMechanicType current = _mechanics->CurrentMechanic();
    _currentMechanicType = current == DailyMechanicType::None ? DailyMechanicType::StarDay : current;
    _infoView = _dialogElementsFactory->CreateInfoView(_currentMechanicType, *_tutorialScreensContainer);
    _infoView->Setup();
    _titleBackground->SetColor(_dialogElementsFactory->GetTitleColor(_currentMechanicType));
    ShowFirstTutorialScreen();
    _analytics->TrackDailyMechanicTutorialOpenEvent(_currentMechanicType, _player->TotalLevelId);
}

void DailyMechanicTutorialDialogController::ShowFirstTutorialScreen()
{
    _isFirstScreen = true;
    _infoView->ResetPosition();
    SetCloseButtonsVisible(false);
    SetButtonText("Further.Title");
    _actionButton->GetNode().FindNode("Face")->SetOpacity(1);
}

void DailyMechanicTutorialDialogController::OnActionClick()
{
    if (_isFirstScreen)
        ShowSecondTutorialScreen();
    else if (!_turning.IsPlaying())
        CloseDialog();
}

void DailyMechanicTutorialDialogController::ShowSecondTutorialScreen()
{
    _isFirstScreen = false;
    Node& close = CloseButtons().front()->GetNode();
    close.SetOpacity(0);
    SetCloseButtonsVisible(true);
    Sequence turning;
    _turning = turning.Append(_infoView->MoveNextPosition())
                   .Join(Tween::Fade(close, 1, MechanicButtonSeconds))
                   .Join(PlayButtonTransition());
}

Sequence DailyMechanicTutorialDialogController::PlayButtonTransition()
{
    Node& text = *_actionButton->GetNode().FindNode("Face");
    Sequence transition;
    return transition.Append(Tween::Fade(text, 0, MechanicButtonSeconds))
        .AppendCallback(this, [](DailyMechanicTutorialDialogController& self) { self.SetButtonText("Common.Ok"); })
        .Append(Tween::Fade(text, 1, MechanicButtonSeconds));
}

void DailyMechanicTutorialDialogController::SetButtonText(Phrase text)
{
    _actionButton->Find<ButtonLook>()->SetText(std::move(text));
}

void DailyMechanicTutorialDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    _settings->IsShowDialogTutorial(_currentMechanicType) = !_dontShowToggle->IsOn();
}

void DailyMechanicTutorialDialogController::OnReset()
{
    BaseDialogController::OnReset();
    _turning.Kill();
    _dialogElementsFactory->DestroyInfoView(_currentMechanicType);
}
