#include "game/tournament/leaderboard/LeaderboardDialogView.h"

#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"
#include "kit/time/MyDtTime.h"
#include "kit/widgets/Caption.h"
#include "kit/widgets/Shapes.h"

LeaderboardDialogView& LeaderboardDialogView::Build(Node& card)
{
    Node& node = card.AddNode("Period", Place::BottomRow(128, 20, 40, 32));
    auto& view = node.Add<LeaderboardDialogView>();
    Node& time = node.AddNode("Time", Place::Fill());
    view._timePane = time;
    view._periodText =
        AddLabel(time, Place::TopLeft({580, 64}, 0, 4), Style::SaleTitle, "", Colors::White, AlignX::Left);
    view._clockImage = AddImage(time, Place::TopLeft({36, 36}, 0, 76), "glyphs/clock", Colors::Foam).GetNode();
    view._timeText =
        AddLabel(time, Place::TopLeft({560, 48}, 0, 70), Style::HeaderLine, "", Colors::Foam, AlignX::Left);

    Node& score = AddImage(node, Place::Right({300, 88}), "panels/plain-pill", Colors::Navy.WithAlpha(0.45f)).GetNode();
    Image& icon = AddImage(score, Place::Center({60, 60}), "icons/trophy");
    view._playerScoreText = AddLabel(score, Place::Fill(), Style::Counter, "", Colors::White);
    view._playerScoreText->GetNode().SetName("PlayerScore");
    score.Add<Caption>(&icon, view._playerScoreText.Get(), 12.f);
    view._scorePane = score;
    view.ResetInfoPane();
    return view;
}

void LeaderboardDialogView::UpdateView(int playerScore, bool isPeriodMonth)
{
    // The leaderboard's months begin at midnight in UTC.
    const DateTime now = _time->UtcNow();
    SetText(*_playerScoreText, Phrase::Number(playerScore));
    SetText(
        *_periodText, isPeriodMonth ? Phrase::Key("Month." + std::to_string(now.Month()))
                                    : "Leaderboard.Segment.AllTime.Description");
    SetText(
        *_timeText, isPeriodMonth ? Phrase("CalendarReward.Day", now.Day())
                                  : DescribeDays((now - _player->InstallDateTime()).Days()));
    _clockImage->SetActive(isPeriodMonth);
    _timeText->GetNode().SetPosition({isPeriodMonth ? 48.f : 0.f, _timeText->GetNode().Position().Y});
}

// "1 year 1 month 5 days"
std::string LeaderboardDialogView::DescribeDays(int days) const
{
    days = std::max(days, 0);
    const auto part = [this](const char* key, int count)
    { return count > 0 ? _texts->LocalizedString(key, count) + " " : ""; };
    return part("Years", days / 365) + part("Months", days % 365 / 30) +
           _texts->LocalizedString("Days", days % 365 % 30);
}

void LeaderboardDialogView::ResetInfoPane()
{
    _fading.Kill();
    _scorePane->SetOpacity(0);
    _timePane->SetOpacity(0);
}

void LeaderboardDialogView::FadeTo(float opacity, float timePaneDelay)
{
    _fading.Kill();
    _fading = Sequence()
                  .Append(Tween::Fade(*_scorePane, opacity, 0.2f))
                  .Insert(timePaneDelay, Tween::Fade(*_timePane, opacity, 0.2f));
}
