#include "game/tournament/page/TournamentLeagueInfoController.h"

#include "engine/controls/ClickArea.h"
#include "engine/controls/ScrollView.h"
#include "game/tournament/TournamentController.h"
#include "game/tournament/TournamentGameConfig.h"
#include "game/tournament/WeekCountdown.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr Vec2 LadderStep{196, 184};

Node& AddLadderPill(Node& card, const char* name)
{
    const Color ground = Colors::Navy.WithAlpha(0.45f);
    Node& pill = AddImage(card, Place::BottomRight({272, 56}, 32, 28), "panels/plain-pill", ground).GetNode();
    pill.SetName(name);
    return pill;
}
}

TournamentLeagueInfoController& TournamentLeagueInfoController::Build(Node& card, Node& infoButton)
{
    Node& node = card.AddNode("Leagues");
    auto& ladder = node.Add<TournamentLeagueInfoController>();
    ladder._infoButton = infoButton;

    Node& view = node.AddNode("Ladder", Place::Top({5 * LadderStep.X, LadderStep.Y}, 4));
    Node& content = view.AddNode("Content", Place::Left({TournamentConsts::LeagueCount * LadderStep.X, LadderStep.Y}));
    ladder._scrollRect = view.Add<ScrollView>(content, ScrollView::Axis::Horizontal);
    ladder._glow = AddImage(content, Place::Left(LadderStep), "glyphs/glow", Colors::Glow.WithAlpha(0.8f)).GetNode();
    for (int league = 0; league < TournamentConsts::LeagueCount; ++league)
        ladder.AddElement(league);

    ladder._nameText =
        AddLabel(node, Place::BottomLeft({640, 64}, 40, 24), Style::SaleTitle, "", Colors::White, AlignX::Left);
    ladder._nameText->GetNode().SetName("LeagueName");
    ladder._timePane = AddLadderPill(node, "TimePane");
    AddImage(*ladder._timePane, Place::Left({40, 40}, 24), "glyphs/clock");
    ladder._timerView =
        AddWeekCountdown(AddLabel(*ladder._timePane, Place::Fill(68, 0, 16, 0), Style::CardTitle, "", Colors::White));
    ladder._resultsPane = AddLadderPill(node, "ResultsPane");
    AddLabel(
        *ladder._resultsPane, Place::Fill(16, 0, 16, 0), Style::CardTitle, "Tournament.Frame.Results", Colors::White);
    node.SetActive(false);
    return ladder;
}

void TournamentLeagueInfoController::AddElement(int league)
{
    Node& content = _scrollRect->Content();
    const float left = float(league) * LadderStep.X;
    Element& element = _tournamentLeagueElements.emplace_back();
    element.Line = AddImage(
        content, Place::Left({LadderStep.X, 8}, left - LadderStep.X / 2), league > 0 ? "panels/plain-pill" : "");
    element.Line->GetNode().MoveToBack();

    Node& root = content.AddNode("League" + std::to_string(league), Place::Left(LadderStep, left));
    root.Add<ClickArea>().OnClick.Add(
        this, [league](TournamentLeagueInfoController& self) { self.OnElementClick(league); });
    element.Root = root;
    element.Trophy = AddImage(root, Place::Center({}), TournamentGameConfig::GetTrophySprite(league));
    element.Lock = AddImage(root, Place::Center({52, 52}, {36, -34}), "map/lock-mark").GetNode();
    element.QuestionMark = AddImage(root, Place::Center({48, 48}, {0, 2}), "glyphs/question", Colors::Ladder).GetNode();
}

void TournamentLeagueInfoController::Construct()
{
    _tournamentController->OnStateChangedEvent.Add(this, &TournamentLeagueInfoController::ShowTime);
}

void TournamentLeagueInfoController::Setup(int league)
{
    _league = league;
    GetNode().SetActive(true);
    for (int index = 0; const Element& element : _tournamentLeagueElements)
    {
        const float size = index == league ? 164 : 100;
        const bool isSilhouette = index > league + 1;
        element.Trophy->GetNode().SetSize({size, size});
        element.Trophy->SetColor(isSilhouette ? Colors::Navy : Colors::White);
        element.Line->SetColor(index <= league ? Colors::Sun : Colors::Ladder);
        element.Lock->SetActive(index == league + 1);
        element.QuestionMark->SetActive(isSilhouette);
        ++index;
    }
    _glow->SetPosition(CurrentLeagueElement().Position());
    SetText(*_nameText, TournamentGameConfig::GetFullPrizeName(league));
    ShowTime();
    _scrollRect->SetHorizontalPosition(_scrollRect->PositionToCenter(CurrentLeagueElement()).X);
}

void TournamentLeagueInfoController::OnReset()
{
    GetNode().SetActive(false);
}

void TournamentLeagueInfoController::ShowTime()
{
    const bool isFinished = _tournamentController->State() == TournamentStateType::Finished;
    _timePane->SetActive(!isFinished);
    _resultsPane->SetActive(isFinished);
    if (ITimerController* timer = _tournamentController->TimerController(); timer && !isFinished)
        _timerView->Initialize(*timer);
}

void TournamentLeagueInfoController::OnElementClick(int league)
{
    constexpr float angle = 30;
    constexpr float seconds = 0.2f;
    if (league != _league + 1 || _animationTween.IsPlaying())
        return;
    _sounds->PlaySound(AudioName::ButtonAquarium);
    _sounds->PlaySound(AudioName::TournamentLock);
    Node& lock = *_tournamentLeagueElements.at(size_t(league)).Lock;
    Sequence sequence;
    _animationTween = sequence.Append(Tween::Rotate(lock, angle / 2, seconds / 2))
                          .Append(Tween::Rotate(lock, -angle / 2, seconds))
                          .Append(Tween::Rotate(lock, 0, seconds / 2))
                          .Insert(0, Tween::PunchScale(*_infoButton, 0.2f, 0.4f));
}

Tween TournamentLeagueInfoController::AnimateScrollToCurrentLeague()
{
    _scrollRect->StopMovement();
    const auto read = [](ScrollView& view) { return view.NormalizedPosition().X; };
    const float target = _scrollRect->PositionToCenter(CurrentLeagueElement()).X;
    return Tween::Value(_scrollRect, read, target, 0.5f, &ScrollView::SetHorizontalPosition).HoldInput(*_input, *this);
}
