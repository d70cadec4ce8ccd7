#include "game/tournament/badges/TournamentRatingView.h"

#include "engine/controls/Button.h"
#include "engine/drawing/shapes/ParticleView.h"
#include "game/tournament/TournamentGameConfig.h"
#include "game/tournament/WeekCountdown.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/PressLook.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Places a part of the badge by its middle, so that it pulses around that point.
Place BadgePart(Vec2 anchor, Vec2 position, Vec2 size = {})
{
    return {.AnchorMin = anchor, .AnchorMax = anchor, .Position = position, .SizeDelta = size};
}

Phrase BadgeInfo(TournamentStateType state)
{
    if (state == TournamentStateType::Finished)
        return "Tournament.Badge.Finished";
    return state == TournamentStateType::NoInternet ? "Tournament.MainMenu.Info.NoInternet" : "Tournament.Badge.Soon";
}
}

TournamentRatingView& TournamentRatingView::BuildForMenu(Node& parent, Place place)
{
    place.SizeDelta = {544, 128};
    Node& node = AddCard(parent, place).GetNode();
    auto& view = Build(
        node, BadgePart({0, 0.5f}, {68, 4}, {100, 100}), Place::TopLeft({260, 44}, 132, 64),
        BadgePart({1, 0.5f}, {-84, -24}));
    view._leagueNameText =
        AddLabel(node, Place::TopRow(44, 14, 132, 16), Style::HeaderLine, "", Colors::Ink, AlignX::Left);
    view.ShowClosed("");
    return view;
}

TournamentRatingView& TournamentRatingView::BuildForFinalScreen(Node& parent, Place place)
{
    place.SizeDelta = {360, 80};
    Node& node = AddImage(parent, place, "panels/counter").GetNode();
    auto& view = Build(
        node, BadgePart({0, 0.5f}, {46, 0}, {72, 72}), Place::Left({248, 44}, 92), BadgePart({1, 0.5f}, {-64, 0}));
    view.ShowClosed("Tournament.Mechanic.Name");
    return view;
}

TournamentRatingView& TournamentRatingView::Build(
    Node& node, const Place& trophy, const Place& line, const Place& bubble)
{
    node.SetName("TournamentBadge");
    node.Add<Button>();
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    auto& view = node.Add<TournamentRatingView>();
    Place light = trophy;
    light.SizeDelta = trophy.SizeDelta * 1.3f;
    view._effectImage = AddImage(node, light, "glyphs/glow");
    view._trophy = AddImage(node, trophy, "");
    view._effectParticle = node.AddNode("Glitter", trophy)
                               .Add<ParticleView>(ParticleStyle{
                                   .Picture = "glyphs/spark",
                                   .Rate = 2,
                                   .StartDistance = trophy.SizeDelta.X / 4,
                                   .Life = {0.9f, 1.3f},
                                   .Speed = {8, 20},
                                   .Size = {32, 48},
                                   .EndScale = 0.5f,
                                   .Spin = {-60, 60},
                                   .FadeIn = 0.3f,
                                   .FadeOut = 0.5f});
    view._effectParticle->Play();
    node.Add<PressLook>(view._trophy->GetNode());
    view._infoText = AddLabel(node, line, Style::Chip, "", Colors::InkSoft, AlignX::Left);
    view._infoText->GetNode().SetName("Info");
    view._timerView = AddWeekCountdown(AddLabel(node, line, Style::Chip, "", Colors::InkSoft, AlignX::Left));
    view._placePopup = AddChip(node, bubble, ChipKind::Sun, "");
    view.Bubble().SetName("Place");
    view._newsMark = AddBadge(node, "!").GetNode().Parent();
    view._newsMark->SetPosition({24, 24});
    return view;
}

Node& TournamentRatingView::Trophy() const
{
    return _trophy->GetNode();
}

Node& TournamentRatingView::Bubble() const
{
    return _placePopup->GetNode();
}

void TournamentRatingView::ShowLocked(int unLockLevelId)
{
    ShowClosed({"Level.Title", unLockLevelId + 1});
}

void TournamentRatingView::ShowClosed(Phrase info)
{
    _trophy->SetPicture(TournamentGameConfig::LockedTrophySprite);
    _trophy->SetGrey(true);
    _effectImage->GetNode().SetActive(false);
    _effectParticle->GetNode().SetActive(false);
    _timerView->GetNode().SetActive(false);
    _newsMark->SetActive(false);
    _infoText->GetNode().SetActive(true);
    SetText(*_infoText, std::move(info));
    if (_leagueNameText)
    {
        SetText(*_leagueNameText, "Tournament.Mechanic.Name");
        _leagueNameText->SetColor(Colors::Ink);
    }
    _place = 0;
    ShowBubble();
}

void TournamentRatingView::UpdateState(
    TournamentStateType stateType, int place, int lastPlace, int league, ITimerController* timerController)
{
    using enum TournamentStateType;
    if (stateType == Unknown)
        return ShowClosed("Tournament.MainMenu.Popup.Active");
    _trophy->SetPicture(TournamentGameConfig::GetTrophySprite(league));
    _trophy->SetGrey(false);
    _effectImage->GetNode().SetActive(true);
    _effectImage->SetColor(TournamentGameConfig::GetEffectColorByState(stateType));
    _effectParticle->GetNode().SetActive(true);
    _effectParticle->SetColor(TournamentGameConfig::GetParticleColorByState(stateType));
    if (_leagueNameText)
    {
        SetText(*_leagueNameText, TournamentGameConfig::GetFullPrizeName(league));
        _leagueNameText->SetColor(TournamentGameConfig::GetTrophyNameColor(league));
    }

    const bool isRunning = stateType == Inactive || stateType == Active;
    _infoText->GetNode().SetActive(!isRunning);
    SetText(*_infoText, BadgeInfo(stateType));
    _newsMark->SetActive(stateType == Inactive || stateType == Finished);
    _timerView->GetNode().SetActive(isRunning && timerController);
    if (timerController)
        _timerView->Initialize(*timerController);
    _place = stateType == Active ? place : 0;
    _lastPlace = lastPlace;
    ShowBubble();
}

void TournamentRatingView::SetInfo(Phrase info)
{
    SetText(*_infoText, std::move(info));
}

void TournamentRatingView::ShowScore(std::optional<int> score)
{
    _score = score;
    ShowBubble();
}

void TournamentRatingView::ShowBubble()
{
    Bubble().SetActive(_place > 0);
    const bool hasArrow = !_score && _lastPlace > 0 && _place != _lastPlace;
    const bool isUp = _place < _lastPlace;
    _placePopup->SetText(_score ? std::to_string(*_score) : "#" + std::to_string(_place));
    _placePopup->SetIcon(
        !hasArrow ? ""
        : isUp    ? TournamentGameConfig::ArrowUpSprite
                  : TournamentGameConfig::ArrowDownSprite);
    _placePopup->Find<Caption>()->Picture()->SetColor(TournamentGameConfig::GetArrowColor(isUp));
}
