#include "game/mainlevels/finish/MainLevelFinalScreenController.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/levels/LevelInfo.h"
#include "game/mainlevels/finish/FinalScreenFeatures.h"
#include "game/mainlevels/finish/FinalScreenGoodsAnimator.h"
#include "game/mainlevels/finish/InfinityLevelsInfoDialogController.h"
#include "game/mainlevels/finish/PackProgressView.h"
#include "game/mainlevels/MainLevelPlayerSettings.h"
#include "game/play/facts/MainLevelFactView.h"
#include "game/play/finish/DelightPhrases.h"
#include "game/play/finish/FinalScreenAnimatorConfig.h"
#include "game/play/finish/FinalScreenElementView.h"
#include "game/rewards/levels/FinalScreenRewardProgressView.h"
#include "game/screens/router/GameRouterController.h"
#include "game/screens/scenery/CheerScenery.h"
#include "game/screens/scenery/FinalScreenLayout.h"
#include "game/tournament/badges/RatingViewSwitcherController.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
using namespace FinalScreenLayout;

constexpr float FinalStartDelay = 0.1f;
constexpr float SceneSeconds = 0.2f;
// How long the short version stays on the screen.
constexpr float SecondsToRead = 1;
constexpr float SecondsBeforeButton = 0.5f;
constexpr float MaxTextWidthBesideOtter = 570;
constexpr float MinHeightForOtter = 2300;

struct Star
{
    Vec2 Place;
    float Size;
    float ClockwiseDegrees;
};
// Around the medal, measured from the top of the screen. They appear in this order, from the outside in.
constexpr Star Stars[] = {
    {{-292, -480}, 53.8f, -8},
    {{292, -480}, 53.8f, 8},
    {{-236, -344}, 76.8f, -18},
    {{236, -344}, 76.8f, 18},
    {{0, -244}, 72, 0}};

Node& AddStars(Node& parent)
{
    Node& stars =
        parent.AddNode("Stars", Place::OnScreen({0, 0, 1080, 600}, {0.5f, MedalAnchorY}, {0.5f, MedalAnchorY}));
    for (const Star& star : Stars)
    {
        Node& node = AddImage(stars, Place::Top({star.Size, star.Size}), "icons/star").GetNode();
        node.SetPivot({0.5f, 0.5f});
        node.SetPosition(star.Place);
        node.SetRotation(-star.ClockwiseDegrees);
    }
    return stars;
}
}

MainLevelFinalScreenController& MainLevelFinalScreenController::Build(Node& parent)
{
    Node& root = parent.AddNode("FinalScreen");
    auto& screen = root.Add<MainLevelFinalScreenController>();
    screen._scenery = CheerScenery::Build(root, 440, MedalAnchorY);
    Node& content = root.AddNode("Content").Add<SafeAreaFitter>().GetNode();
    screen._stars = AddStars(content);
    screen._pack = PackProgressView::Build(content);
    Label& cheer = AddLabel(
        content, Place::OnScreen({40, 647, 1000, 130}, {0.5f, MedalAnchorY}, {0.5f, MedalAnchorY}), Style::Cheer);
    cheer.GetNode().SetName("Cheer");
    screen._congratulation = cheer.GetNode().Add<FinalScreenElementView>(&cheer);
    screen._ratings = RatingViewSwitcherController::BuildForFinalScreen(content, screen._pack->Medal(), false);
    screen._goods = FinalScreenGoodsAnimator::Build(
        content, screen._pack->Medal(), {&screen, &MainLevelFinalScreenController::Continue});

    FinalEventButtons::Build(content);

    // The cards are centred between the texts and the sea, however many there are.
    Node& cards =
        content.AddNode("Cards", Place::OnScreen({72, 864, 936, 520}, {0.5f, MedalAnchorY}, {0.5f, SeaAnchorY}));
    cards.Add<VerticalGroup>(LineSettings{.Spacing = 32});
    screen._rewardView = FinalScreenRewardProgressView::Build(cards, Place::Top({936, 200}));
    screen._fact = MainLevelFactView::Build(cards, Place::Top({936, 216}));

    screen._continueButton = AddButton(
        content, Place::OnScreen({200, 1488, 680, 168}, {0.5f, ButtonAnchorY}, {0.5f, ButtonAnchorY}), Coral,
        "Level.Title", {.Name = "ContinueButton", .Picture = "glyphs/play"});
    screen._continueButton->OnClick.Add(&screen, &MainLevelFinalScreenController::Continue);
    root.SetActive(false);
    return screen;
}

void MainLevelFinalScreenController::Construct()
{
    _features->SetRewardView(*_rewardView);
    _features->Initialize();
}

Task<> MainLevelFinalScreenController::PlayLevelCompleteAnimation(
    LevelInfo& completedLevel, CompleteGameInfo info, Callback<> onContinue)
{
    Hide();
    const CancelToken token = _showing.Token();
    // Taken from info, because a copy from the cloud may have replaced the player's data in the meantime.
    _nextLevelId = _packs->LevelInfoToScore(info.PackId, info.LevelId).TotalLevelId;
    const bool isShort = _nextLevelId < _config->FirstLevelAutoStart();
    Setup(completedLevel, info, isShort);
    if (_packs->IsLevelOverCap(_nextLevelId) && !_settings->IsInfinityLevelsInfoDialogShown)
    {
        _input->ForceUnlock();
        co_await ShowEndlessLevelsNotice(token);
    }

    _input->Lock(*this);
    _dialogs->CloseAllToasts();
    _analytics->TrackFinalScreenEvent();
    _sounds->PlaySound(info.IsPackComplete ? AudioName::LevelPackComplete : AudioName::LevelComplete);
    GetNode().SetActive(true);
    co_await PlayProgress(info.IsPackComplete).Wait(token);
    if (!isShort)
        _gains = PlayGains(info, completedLevel.IsScoringLevel);
    if (!info.IsPackComplete)
        _features->ShowInterstitial();
    // Removes any touch lock that the level has left behind, so that the player cannot get stuck here.
    _input->ForceUnlock();
    co_await _features->CheckConnection().With(token);

    if (isShort)
    {
        co_await Wait::Seconds(SecondsToRead, token);
        ContinueFromFinalScreen(std::move(onContinue));
        co_return;
    }
    // The fact can be read while the gains fly.
    _fact->PlayToggleAnimation(true);
    co_await Wait::Seconds(SecondsBeforeButton, token);
    _sounds->PlaySound(AudioName::ButtonContinueLevel);
    _continueButton->GetNode().SetActive(true);
    Tween::Fade(_continueButton, 1, FinalScreenAnimatorConfig::MainAlphaDuration);
    // An offer may have followed the interstitial. Wait until it is closed: neither the chest nor an event's result may
    // open over it.
    const auto hasNoDialog = [this] { return !_dialogs->IsExistDialogs(); };
    co_await Wait::Until(hasNoDialog, token);
    // Wait only if there is something to see: a complete chest, or news from events, which come after the gains.
    const bool isRewardComplete = _features->IsRewardComplete();
    const Task<> reward = _features->ShowReward(FinalScreenAnimatorConfig::MainAlphaDuration, token);
    if (isRewardComplete)
        co_await reward.With(token);
    if (_features->HasEventsOrTutorials())
        co_await _gains.Wait(token);
    co_await Wait::Until(hasNoDialog, token);
    co_await _features->ShowEvents().With(token);
    co_await Wait::Until(hasNoDialog, token);
    _continueAction = std::move(onContinue);

    co_await _gains.Wait(token);
    _features->OnAnimationsFinished();
    _goods->EnableViewInteraction();
    _ratings->EnableViewInteraction();
}

Task<> MainLevelFinalScreenController::ShowEndlessLevelsNotice(CancelToken token)
{
    _settings->IsInfinityLevelsInfoDialogShown = true;
    const auto& notice = _dialogs->ShowDialogWithStayBanner<InfinityLevelsInfoDialogController>();
    co_await _dialogs->UntilGone(notice).With(token);
}

void MainLevelFinalScreenController::Setup(const LevelInfo& completedLevel, const CompleteGameInfo& info, bool isShort)
{
    _leaving.Kill();
    GetNode().SetActive(false);
    GetNode().SetTouchable(true);
    GetNode().SetOpacity(1);
    _features->Setup(completedLevel.IsScoringLevel);
    _pack->SetupView(PackProgress::BeforeLevel(*_packs, _nextLevelId, info.IsPackComplete));
    _fact->InitializeView(completedLevel);
    // The otter stays down where its head would hide a part of the pack's line.
    const bool canShowOtter = _pack->TextWidth() <= MaxTextWidthBesideOtter || GetNode().Size().Y >= MinHeightForOtter;
    _rewardView->SetOtterVisible(canShowOtter);
    _fact->SetOtterVisible(!_rewardView->GetNode().IsActive());
    _congratulation->UpdateText(
        _nextLevelId == 1 ? Phrase("Dialog.Final.DelightPhrases.Tutorial") : Phrase(_delightPhrases->Pick()));
    _continueButton->Find<ButtonLook>()->SetText({"Level.Title", _player->TotalLevelId + 1});

    _scenery->Setup(isShort);
    _goods->DisableViewInteraction();
    _congratulation->Hide();
    _ratings->Hide();
    _goods->GetNode().SetOpacity(0);
    _continueButton->GetNode().SetOpacity(0);
    _continueButton->GetNode().SetActive(false);
    _stars->SetOpacity(1);
    for (const auto& star : _stars->Children())
        star->SetScale(0);
}

// The medal comes from the header, the sky brightens, and the ring fills.
Sequence MainLevelFinalScreenController::PlayProgress(bool isPackComplete)
{
    Sequence sequence;
    sequence.Append(Tween::Fade(_pack->Medal(), 1, FinalStartDelay))
        .Append(_pack->GetShowAnimation())
        .Join(_scenery->GetFadeAnimation(1, SceneSeconds))
        .Append(_congratulation->GetAppearAnimation(FinalScreenAnimatorConfig::MainAlphaDuration))
        .Join(_pack->GetTextAnimation(1))
        .Join(_pack->PlayProgressAnimation());
    if (isPackComplete)
        sequence.Append(_pack->GetSwitchPackAnimation(PackProgress::BeforeLevel(*_packs, _nextLevelId, false)));
    else
        sequence.AppendCallback(_pack.Get(), &PackProgressView::PlayLevelCompleteAnimation);

    // The stars and the otter are not part of the sequence, so they delay nothing.
    Sequence cheering;
    double time = FinalStartDelay + SceneSeconds;
    for (const auto& star : _stars->Children())
        cheering.Insert(time += 0.05, Tween::Scale(*star, 1, 0.25f).SetEase(Ease::OutBack));
    cheering.Insert(time, _scenery->GetOtterAnimation(true));
    return sequence;
}

Sequence MainLevelFinalScreenController::PlayGains(const CompleteGameInfo& info, bool isScoringLevel)
{
    Sequence sequence;
    return sequence
        .Append(_ratings->GetRatingAnimator().PlayCollectAnimation(
            info.PreviousRating, info.PreviousTournamentRating, info.ComboAmount))
        .Join(_goods->PlayCollectAnimation(info, isScoringLevel))
        .Join(_features->GetAppearAnimation());
}

void MainLevelFinalScreenController::Continue()
{
    if (_continueAction)
        LeaveThen(_continueAction);
}

void MainLevelFinalScreenController::LeaveThen(Callback<> onComplete)
{
    if (!GetNode().IsActive() || _leaving.IsPlaying())
    {
        Hide();
        return onComplete();
    }
    // Cancels the animations of a screen that is still appearing.
    _showing.Cancel();
    _showing = CancelSource();
    _continueAction = {};
    _dialogs->CloseAllToasts();
    ContinueFromFinalScreen(std::move(onComplete));
}

Task<> MainLevelFinalScreenController::ContinueFromFinalScreen(Callback<> onComplete)
{
    const CancelToken token = _showing.Token();
    _input->Lock(*this);
    _router->SetBackAvailable(false);
    _features->OnLeave();

    Sequence fading;
    fading.Append(_fact->PlayToggleAnimation(false))
        .Join(_features->GetFadeAnimation(FinalScreenAnimatorConfig::MainAlphaDuration))
        .Join(_ratings->GetRatingAnimator().GetEndGameFadeAnimation())
        .Join(_goods->GetFadeAnimation())
        .Join(_pack->GetTextAnimation(0))
        .Join(_congratulation->GetFadeAnimation(FinalScreenAnimatorConfig::MainAlphaDuration))
        .Join(Tween::Fade(_stars, 0, FinalScreenAnimatorConfig::MainAlphaDuration))
        .Join(_scenery->GetOtterAnimation(false))
        .Join(Tween::Fade(_continueButton, 0, FinalScreenAnimatorConfig::MainAlphaDuration));
    fading.Append(_pack->GetHideAnimation()).Join(_scenery->GetFadeAnimation(0, SceneSeconds));
    co_await fading.Wait(token);
    Hide();
    onComplete();
}

void MainLevelFinalScreenController::Hide()
{
    _showing.Cancel();
    _showing = CancelSource();
    _gains.Kill();
    _continueAction = {};
    if (!GetNode().IsActive() || _leaving.IsPlaying())
        return;
    _features->Reset();
    _router->SetBackAvailable(true);
    _input->Unlock(*this);
    // The header appears during this fade, and its small ring takes the place of the medal.
    GetNode().SetTouchable(false);
    _leaving = Tween::Fade(this, 0, SceneSeconds)
                   .OnComplete(this, [](MainLevelFinalScreenController& self) { self.GetNode().SetActive(false); });
}
