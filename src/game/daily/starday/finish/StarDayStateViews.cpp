#include "game/daily/starday/finish/StarDayStateViews.h"

#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/dialog/DailyMechanicTutorialDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/LightEffect.h"
#include "kit/effects/Sparks.h"
#include "kit/sound/ControlSound.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float StarDayLookSeconds = 0.3f;
}

DailyMechanicMenuView& DailyMechanicMenuView::Build(Node& parent)
{
    Node& root = parent.AddNode("StarDayButton");
    auto& view = root.Add<DailyMechanicMenuView>();
    view._lightEffect = LightEffect::AddTo(root, {{0, 0.5f}, {0, 0.5f}, {0.5f, 0.5f}, {44, 0}, {190, 190}});
    AddImage(root, Place::Fill(), "panels/counter");
    view._eventIconImage = AddImage(root, Place::Left({88, 88}, 0, 2), "");
    view._titleText = AddLabel(root, Place::Fill(96, 0, 204, 0), Style::CardTitle);

    view._timerPanelImage = AddImage(root, Place::Right({184, 64}, 8), "panels/plain-pill");
    Label& time = AddLabel(view._timerPanelImage->GetNode(), Place::Fill(12, 0, 12, 0), Style::Chip, "", Colors::White);
    view._timerView = time.GetNode().Add<TimerView>();

    root.Add<Button>().OnClick.Add(&view, [](DailyMechanicMenuView& self) { self.OnClick(); });
    root.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return view;
}

void DailyMechanicMenuView::SetupTitle(Phrase title)
{
    SetText(*_titleText, std::move(title));
}

void DailyMechanicMenuView::SetupEventIcon(std::string iconSprite)
{
    _eventIconImage->SetPicture(std::move(iconSprite));
}

void DailyMechanicMenuView::SetupEventColor(Color color)
{
    _timerPanelImage->SetColor(color);
    _lightEffect->Setup(Lerp(color, Colors::White, 0.7f));
}

void DailyMechanicMenuView::InitializeTimerController(ITimerController& timerController)
{
    _timerView->Initialize(timerController);
}

Tween DailyMechanicMenuView::Show()
{
    GetNode().SetOpacity(0);
    return Tween::Fade(this, 1, StarDayLookSeconds);
}

Tween DailyMechanicMenuView::Hide()
{
    OnClick.Clear();
    return Tween::Fade(this, 0, StarDayLookSeconds);
}

void DailyMechanicMenuView::OnReset()
{
    OnClick.Clear();
    _timerView->RemoveTimerController();
}

void StarDayEventStateView::Enter()
{
    _mechanicView = _pool->GetFromPool<DailyMechanicMenuView>(GetNode());
    _mechanicView->SetupTitle(_config.EventTitleLocalizedKey);
    _mechanicView->SetupEventIcon(_config.MenuViewIconSprite);
    _mechanicView->SetupEventColor(_config.MenuViewColor);
    _mechanicView->InitializeTimerController(_mechanics->TimerController());
    _mechanicView->OnClick.Add(this, &StarDayEventStateView::OnClick);
    _mechanicView->Show();
}

void StarDayEventStateView::Exit()
{
    if (const auto view = std::exchange(_mechanicView, nullptr))
        view->Hide().OnKill(_pool->MakeReturnCallback(*view));
}

void StarDayEventStateView::OnClick()
{
    _dialogs->ShowDialog<DailyMechanicTutorialDialogController>();
    _analytics->TrackDailyMechanicClickMenuViewEvent(DailyMechanicType::StarDay);
}

void StarDayPlayButtonView::Enter()
{
    // The paper button takes any colour.
    SetButtonKind(*Find<Button>(), ButtonKind::Paper);
    Tweens::Kill(*Find<Image>());
    Tween::Color(Find<Image>(), _config.MenuButtonColor, StarDayLookSeconds);

    _buttonEffect = _effects->GetFromPool<DailyMechanicButtonEffect>(GetNode().WorldCenter(), GetNode());
    // Behind the text.
    _buttonEffect->GetNode().MoveToBack();
    _buttonEffect->SetupSprite(_config.EffectSprite);
}

void StarDayPlayButtonView::Exit()
{
    if (_buttonEffect)
        _effects->ReturnToPool(*std::exchange(_buttonEffect, nullptr));
}
