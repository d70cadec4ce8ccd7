#include "game/daily/level/DailyLevelFinalScreenController.h"

#include "engine/layout/SafeArea.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/level/DailyLevelViewProgress.h"
#include "game/play/finish/DelightPhrases.h"
#include "game/play/finish/FinalScreenElementView.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/scenery/CheerScenery.h"
#include "game/screens/scenery/FinalScreenLayout.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/flying/BonusElementView.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"

DailyLevelFinalScreenController& DailyLevelFinalScreenController::Build(Node& parent)
{
    using namespace FinalScreenLayout;
    const auto at = [](const Rect& box, float line) { return Place::OnScreen(box, {0.5f, line}, {0.5f, line}); };
    Node& root = parent.AddNode("DailyFinalScreen");
    auto& screen = root.Add<DailyLevelFinalScreenController>();
    screen._scenery =
        CheerScenery::Build(root, -DailyLevelViewProgressAnimator::Config.ProgressViewShowPosition.Y, MedalAnchorY);
    Node& content = root.AddNode("Content").Add<SafeAreaFitter>().GetNode();

    Label& cheer = AddLabel(content, at({40, 790, 1000, 130}, MedalAnchorY), Style::Cheer);
    cheer.GetNode().SetName("Cheer");
    screen._congratulation = cheer.GetNode().Add<FinalScreenElementView>(&cheer);

    Node& lines = content.AddNode("Message", at({72, 930, 936, 230}, MedalAnchorY));
    screen._message = lines.Add<FinalScreenElementView>(
        &AddLabel(lines, Place::TopRow(60), Style::BelowCheer, "", Colors::TextOnSky));
    Node& card = AddCard(lines, Place::Bottom({720, 128})).GetNode().AddNode("Line", Place::Fill(32, 0, 32, 8));
    Image& clock = AddImage(card, Place::Center({68, 68}), "icons/clock");
    Label& time = AddLabel(card, Place::Fill(), Style::RowLabel);
    card.Add<Caption>(&clock, &time, 16.f);
    time.GetNode().SetName("NextDailyLevel");
    screen._timer = time.GetNode().Add<TimerView>();
    screen._timer->SetTimeKey("Ruvuvovod.Final.NextLevel");
    screen._timer->SetEndText("Ruvuvovod.Final.TodayOpen");

    Button& button = AddButton(
        content, at({200, 1488, 680, 168}, ButtonAnchorY), Coral, "Further.Title", {.Name = "ContinueButton"});
    button.OnClick.Add(&screen, [](DailyLevelFinalScreenController& self) { self.OnContinueClick(); });
    screen._continuePrompt = button.GetNode().Add<FinalScreenElementView>();
    screen._coins = AddHideableCoinsCountView(content, 80);
    root.SetActive(false);
    return screen;
}

Task<> DailyLevelFinalScreenController::PlayLevelCompleteAnimation(
    float progress, Phrase message, Callback<> continueAction, Callback<> resetAction)
{
    constexpr float appearSeconds = DailyLevelViewProgressAnimator::Config.ElementAppearDuration;
    ResetController();
    const CancelToken token = _showing.Token();
    _continueAction = std::move(continueAction);
    _resetAction = std::move(resetAction);
    _input->Lock(*this);
    _dialogs->CloseAllToasts();
    _congratulation->UpdateText(_delightPhrases->Pick());
    _message->UpdateText(std::move(message));
    _scenery->Setup(true);
    _continuePrompt->GetNode().SetActive(false);
    GetNode().SetActive(true);
    _timer->Initialize(*_dailyLevel);

    Sequence sequence;
    _moving = sequence.Append(_animator->PlayFinalProgressViewAnimation(progress))
                  .Insert(0, _scenery->GetFadeAnimation(1, appearSeconds))
                  .Append(_congratulation->GetAppearAnimation(appearSeconds))
                  .Join(_scenery->GetOtterAnimation(true))
                  .Append(_message->GetAppearAnimation(appearSeconds));
    co_await _moving.Wait(token);

    _input->ForceUnlock();
    _interstitial->ShowAdDailyLevel();
    co_await _connection->TriggerCheckInternet().With(token);

    _continuePrompt->GetNode().SetActive(true);
    _moving = _continuePrompt->GetAppearAnimation(appearSeconds).HoldInput(*_input, *this);
    co_await _moving.Wait(token);
    if (_router->IsBannerAvailable())
        _ads->Banner().Show(BannerPlacements::FinalScreen, true);
    _input->ForceUnlock();
}

Task<> DailyLevelFinalScreenController::OnContinueClick()
{
    const Callback<> continueAction = std::exchange(_continueAction, {});
    if (!continueAction)
        co_return;
    _ads->Banner().Hide();
    _moving = PlayFinalScreenHideAnimation().HoldInput(*_input, *this);
    co_await _moving.Wait(_showing.Token());

    GetNode().SetActive(false);
    // Selects the calendar before the menu appears, so that no other page is shown first.
    _navBar->ToFrame(NavBarMenuElementType::Ruvuvovod);
    continueAction();
    _resetAction();
}

Sequence DailyLevelFinalScreenController::PlayFinalScreenHideAnimation()
{
    Sequence sequence;
    return sequence.Append(Tween::Fade(this, 0, DailyLevelViewProgressAnimator::Config.FinalScreenHideDuration))
        .Join(_scenery->GetOtterAnimation(false))
        .Join(_animator->PlayHideProgressAnimation());
}

void DailyLevelFinalScreenController::ResetController()
{
    _showing.Cancel();
    _showing = CancelSource();
    _moving.Kill();
    _continueAction = {};
    _input->Unlock(*this);
    GetNode().SetActive(false);
    GetNode().SetOpacity(1);
    _animator->ResetFinalScreenAnimation();
}

Sequence DailyLevelFinalScreenController::GetCollectCoinsAnimation(int coinsRewardDelta)
{
    _coins->Show();
    return _coins->CollectCoins(
        _animator->RuvuvovodIconPosition(), {0.3f, 0.3f}, coinsRewardDelta, coinsRewardDelta / 3);
}

Sequence DailyLevelFinalScreenController::GetBonusViewAnimation(int coinsCount, float size, Callback<> onComplete)
{
    auto& bonus = _pool->GetFromPool<BonusCoinsView>(_animator->RuvuvovodIconPosition(), size, _animator->GetNode());
    bonus.SetupView(coinsCount);
    return bonus.PlayFullAnimation(std::move(onComplete), BonusElementViewPlace::DailyLevelFinalScreen)
        .OnKill(_pool->MakeReturnCallback(bonus));
}
