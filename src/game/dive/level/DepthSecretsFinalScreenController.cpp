#include "game/dive/level/DepthSecretsFinalScreenController.h"

#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/analytics/AppAnalytics.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/dive/DepthSecretsFinalScreenButtonState.h"
#include "game/dive/level/DepthSecretsFactView.h"
#include "game/dive/level/DepthSecretsStartLevelHandler.h"
#include "game/play/finish/DelightPhrases.h"
#include "game/play/finish/FinalScreenElementView.h"
#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/scenery/CheerScenery.h"
#include "game/screens/scenery/FinalScreenLayout.h"
#include "game/tournament/badges/RatingViewSwitcherController.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float DiveFinalFade = DepthSecretsFinalScreenAnimatorConfig().MainAlphaDuration;
// The cheer and the buttons appear more slowly than they leave.
constexpr float ElementFadeIn = 0.3f;
constexpr float MedalFade = 0.15f;
}

DepthSecretsFinalScreenController& DepthSecretsFinalScreenController::Build(Node& parent)
{
    using namespace FinalScreenLayout;
    const auto at = [](const Rect& box, float line) { return Place::OnScreen(box, {0.5f, line}, {0.5f, line}); };

    Node& root = parent.AddNode("DiveFinalScreen");
    auto& screen = root.Add<DepthSecretsFinalScreenController>();
    screen._scenery = CheerScenery::Build(root, 540, MedalAnchorY);

    Node& content = root.AddNode("Content").Add<SafeAreaFitter>().GetNode();
    screen._progress =
        DepthSecretsProgressView::Build(content.AddNode("Progress", at({0, 0, 1080, 600}, MedalAnchorY)));
    Label& cheer = AddLabel(content, at({40, 787, 1000, 130}, MedalAnchorY), Style::Cheer);
    cheer.GetNode().SetName("Cheer");
    screen._congratulation = cheer.GetNode().Add<FinalScreenElementView>(&cheer);
    screen._ratings = RatingViewSwitcherController::BuildForFinalScreen(content, screen._progress->GetNode(), true);
    screen._energy =
        DepthSecretsEnergyBarView::Build(content, Place::TopRight({}, 40, 80), DepthSecretsTimerPlacement::FinalScreen);

    Node& cards =
        content.AddNode("Cards", Place::OnScreen({72, 940, 936, 444}, {0.5f, MedalAnchorY}, {0.5f, SeaAnchorY}));
    cards.Add<VerticalGroup>(LineSettings{});
    screen._fact = DepthSecretsFactView::Build(cards, Place::Top({936, 216}));

    // The buttons keep clear of the banner.
    screen._buttons = content.AddNode("Buttons", at({200, 1420, 680, 300}, ButtonAnchorY));
    screen._continueButton = AddButton(
        *screen._buttons, Place::Top({680, 168}), Coral, "Continue.Title",
        {.Name = "ContinueButton", .Picture = "glyphs/play"});
    screen._continueButton->OnClick.Add(&screen, &DepthSecretsFinalScreenController::OnContinueButtonClick);
    screen._menuButton = AddButton(
        *screen._buttons, Place::Bottom({480, 112}), Paper, "Crossword.Dialog.Final.Map", {.Name = "MapButton"});
    screen._menuButton->OnClick.Add(&screen, &DepthSecretsFinalScreenController::OnMenuButtonClick);

    root.SetActive(false);
    return screen;
}

Task<> DepthSecretsFinalScreenController::PlayLevelCompleteAnimation(DepthSecretsReceipt receipt)
{
    Hide();
    const CancelToken token = _showing.Token();
    _input->Lock(*this);
    _dialogs->CloseAllToasts();
    _analytics->TrackDepthSecretsFinalScreenOpen();
    _sounds->PlaySound(AudioName::LevelPackComplete);
    Setup(receipt);
    co_await PlayGains(receipt).Wait(token);

    _sounds->PlaySound(AudioName::ButtonContinueLevel);
    if (_config->IsShowInterstitialInDepthSecrets())
        _interstitial->ShowAdDepthSecrets();
    _input->ForceUnlock();
    co_await _connection->TriggerCheckInternet().With(token);

    _buttons->SetActive(true);
    co_await Sequence()
        .Append(Tween::Fade(_buttons, 1, ElementFadeIn))
        .AppendInterval(0.2f)
        .HoldInput(*_input, *this)
        .Wait(token);
    if (_router->IsBannerAvailable())
        _ads->Banner().Show(BannerPlacements::FinalScreen, false);
    _input->ForceUnlock();
    _isAnimationComplete = true;
    _ratings->EnableViewInteraction();
}

void DepthSecretsFinalScreenController::Setup(const DepthSecretsReceipt& receipt)
{
    _result = receipt.Result;
    _progress->Setup(receipt.Before);
    _fact->InitializeView(_result);
    // If there is a fact, it takes the otter's place.
    _scenery->Setup(!_fact->IsFactsEnabled());
    _congratulation->Hide();
    _ratings->Hide();
    _buttons->SetOpacity(0);
    _buttons->SetActive(false);
    // In the first pack there is nothing to see on the map yet.
    _menuButton->GetNode().SetActive(_result.DepthPointId >= 1 && !IsPackCompleted());

    _congratulation->UpdateText(
        IsPackCompleted() ? Phrase("Crossword.Dialog.Final.DelightPhrase") : Phrase(_delightPhrases->Pick()));
    _continueButton->Find<ButtonLook>()->SetText(
        IsPackCompleted() ? Phrase("Continue.Title") : receipt.Before.GetFormattedNextLevel());

    GetNode().SetActive(true);
    GetNode().GetScene().Layout(GetNode());
    _energy->UpdateView();
}

Sequence DepthSecretsFinalScreenController::PlayGains(const DepthSecretsReceipt& receipt)
{
    constexpr float speed = 10;
    auto& medal = *_progress->Find<DepthSecretsFinalScreenProgressAnimator>();
    medal.ResetToSimpleView();
    // The header has faded; the medal comes in its place.
    _progress->GetNode().SetOpacity(0);
    return Sequence()
        .Append(medal.GetSwitchToFullViewAnimation())
        .Join(Tween::Fade(_progress, 1, DiveFinalFade))
        .Join(_scenery->GetFadeAnimation(1, DiveFinalFade))
        .Append(medal.GetShowAnimation())
        .Append(_congratulation->GetAppearAnimation(ElementFadeIn))
        .Join(_scenery->GetOtterAnimation(true))
        .Append(
            IsPackCompleted() ? Tween(_progress->UpdateToNextDepthAnimated(receipt.After, speed, 1, 0.4f))
                              : _progress->UpdateAnimated(receipt.After, speed, 1))
        .AppendCallback(
            this,
            [info = receipt.Info](DepthSecretsFinalScreenController& self)
            {
                self._ratings->GetRatingAnimator().PlayCollectAnimation(
                    info.PreviousRating, info.PreviousTournamentRating, info.ComboAmount);
            })
        .Append(_energy->GetAppearAnimation(DiveFinalFade))
        .Join(_fact->PlayToggleAnimation(true));
}

void DepthSecretsFinalScreenController::OnContinueButtonClick()
{
    if (!_isAnimationComplete)
        return;
    // A change of language or a restore may have changed the player's level meanwhile. The map is shown then.
    const Callback<> toMap(this, &DepthSecretsFinalScreenController::GoToSelectLevelScreen);
    if (IsPackCompleted() || !_startHandler->IsLevelCurrent(_result.NextLevelId))
        ContinueFromFinalScreen(toMap);
    else if (_startHandler->SetupOuterEnergyView(*_energy).SetupDialogCancelAction(toMap).TryStartLevel(
                 _result.NextLevelId))
        ContinueFromFinalScreen({this, &DepthSecretsFinalScreenController::StartNextLevel});
}

void DepthSecretsFinalScreenController::OnMenuButtonClick()
{
    if (std::exchange(_isAnimationComplete, false))
        GoToSelectLevelScreen();
}

Task<> DepthSecretsFinalScreenController::ContinueFromFinalScreen(Callback<> onComplete)
{
    _isAnimationComplete = false;
    _input->Lock(*this);
    _ads->Banner().Hide();
    _dialogs->CloseAllToasts();
    _progress->UpdateLevelTextToNextLevel();
    auto& medal = *_progress->Find<DepthSecretsFinalScreenProgressAnimator>();
    Sequence leaving;
    leaving.Append(_energy->SynchronizeViewEnergyOnLevelStart())
        .Append(_energy->GetHideAnimation(DiveFinalFade))
        .Join(_fact->PlayToggleAnimation(false))
        .Join(Tween::Fade(_buttons, 0, DiveFinalFade))
        .Join(_ratings->GetRatingAnimator().GetEndGameFadeAnimation())
        .Join(_congratulation->GetFadeAnimation(DiveFinalFade))
        .Join(_scenery->GetOtterAnimation(false))
        .Append(medal.GetHideAnimation())
        .Join(_scenery->GetFadeAnimation(0, DiveFinalFade));
    if (!IsPackCompleted())
        leaving.Join(medal.GetSwitchToSimpleViewAnimation().SetEase(Ease::InQuad));
    // The medal fades out as it arrives at the place of the header, which appears next.
    constexpr float wait = DepthSecretsFinalScreenAnimatorConfig().PackAnimationDuration - MedalFade;
    leaving.Join(Sequence().AppendInterval(wait).Append(Tween::Fade(_progress, 0, MedalFade)));
    co_await leaving.Wait(_showing.Token());
    Hide();
    onComplete();
}

void DepthSecretsFinalScreenController::StartNextLevel()
{
    if (!_startHandler->IsLevelCurrent(_result.NextLevelId))
        return GoToSelectLevelScreen();
    _analytics->TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState::NextLevel);
    _game->StartDepthSecretsGame();
}

void DepthSecretsFinalScreenController::GoToSelectLevelScreen()
{
    // Also called when the player closes an energy dialog that was opened from the map itself.
    if (_router->CurrentRouterElement() == RouterElementType::MainMenu)
        return;
    _ads->Banner().Hide();
    _analytics->TrackDepthSecretsLevelScreenOpen("final_screen");
    _analytics->TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState::PackComplete);
    _router->SwitchView(RouterElementType::MainMenu, {this, &DepthSecretsFinalScreenController::Hide});
}

void DepthSecretsFinalScreenController::Hide()
{
    std::exchange(_showing, CancelSource()).Cancel();
    _isAnimationComplete = false;
    _input->Unlock(*this);
    GetNode().SetActive(false);
}
