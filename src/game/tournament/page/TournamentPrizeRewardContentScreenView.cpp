#include "game/tournament/page/TournamentPrizeRewardContentScreenView.h"

#include "engine/drawing/shapes/ParticleView.h"
#include "game/rewards/screen/RewardScreenAnimators.h"
#include "game/rewards/screen/RewardScreenLayout.h"
#include "kit/widgets/Shapes.h"

TournamentPrizeRewardContentScreenView& TournamentPrizeRewardContentScreenView::Build(Node& parent)
{
    using namespace RewardScreenLayout;
    auto& view = BuildAs<TournamentPrizeRewardContentScreenView>(parent);
    Node& root = view.GetNode();
    view._placeText = AddLabel(root, AtChest({40, 480, 1000, 130}), Style::Cheer);
    view._trophyName = AddLabel(root, AtChest({140, 1196, 800, 72}), Style::Title);
    view._arrows = root.AddNode("Arrows", AtChest({540, ChestY, 0, 0})).Add<ParticleView>();
    return view;
}

void TournamentPrizeRewardContentScreenView::SetupContent(
    const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement)
{
    _outcome = _tournament ? _tournament->GetOutcome() : TournamentOutcome();
    SetText(*_placeText, {"Reward.Tournament.Place", _outcome.Place});
    BaseRewardContentScreenView::SetupContent(chest, std::move(onRewardClick), rewardedPlacement);
    SetTitle("Reward.Title.Prize");
}

void TournamentPrizeRewardContentScreenView::UpdateCentralImageState(bool isOpen)
{
    const TournamentOutcome::League& league = isOpen ? _outcome.Next : _outcome.Current;
    _placeText->GetNode().SetActive(!isOpen);
    CentralImage().SetPicture(league.Trophy);
    SetText(*_trophyName, league.PrizeName);
    _trophyName->SetColor(league.NameColor);
    _arrows->Clear();
    if (!isOpen)
        return;
    Animator().SetEffectColors(_outcome.EffectColor, _outcome.EffectColor);
    if (_outcome.Change != LeagueChangeType::None)
        PlayLeagueChange();
}

void TournamentPrizeRewardContentScreenView::PlayLeagueChange()
{
    const bool isUp = _outcome.Change == LeagueChangeType::Up;
    const float direction = isUp ? 90 : 270;
    _arrows->SetStyle(
        {.Picture = isUp ? "glyphs/arrow-up" : "glyphs/arrow-down",
         .Rate = 8,
         .Duration = 2,
         .ShapeSize = {640, 240},
         .Life = {0.9f, 1.3f},
         .Speed = {140, 220},
         .Direction = {direction, direction},
         .Size = {48, 72},
         .EndScale = 1});
    _arrows->SetColor(isUp ? Colors::Kelp : Colors::Amber);
    _arrows->Play();
}
