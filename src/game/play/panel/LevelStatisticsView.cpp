#include "game/play/panel/LevelStatisticsView.h"

#include "base/text/Numbers.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/play/combo/ComboNotificationView.h"
#include "game/play/GameLevelController.h"
#include "game/play/word/SelectedWordController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float StatisticsFadeSeconds = 0.15f;

// An estimate, in per cent.
double ShareOfPlayers(int level)
{
    constexpr double lessValue = 0.1;
    return std::max(std::pow(0.993, level + 1) * 100, lessValue);
}
}

LevelStatisticsView& LevelStatisticsView::Build(Node& parent, const Place& place)
{
    Label& label = AddLabel(parent, place, Style::SecondLine, "", Colors::TextOnSky);
    label.GetNode().SetName("Statistics");
    auto& view = label.GetNode().Add<LevelStatisticsView>();
    view._label = label;
    return view;
}

void LevelStatisticsView::Construct(LevelEvents& events)
{
    events.OnLevelStart.Add(this, &LevelStatisticsView::OnLevelStart);
    events.OnLevelComplete.Add(this, &LevelStatisticsView::Hide);
    events.OnLevelClear.Add(this, &LevelStatisticsView::Hide);
}

void LevelStatisticsView::OnLevelStart(LevelInfo* level)
{
    if (_levels->GameType() != GameType::Base)
        return Hide();
    // Start hidden, so that the text of the last level does not reappear. OnUpdate fades the new one in.
    GetNode().SetOpacity(0);
    _isInstruction = level->TotalLevelId < 1;
    _label->SetStyle(_isInstruction ? Style::RowLabel : Style::SecondLine);
    if (_isInstruction)
        SetText(*_label, "Game.Statistic.Tutorial");
    else
        SetText(*_label, {"Game.Statistic.NoCase", FixedText(ShareOfPlayers(level->TotalLevelId), 1)});
}

void LevelStatisticsView::Hide()
{
    SetText(*_label, "");
}

void LevelStatisticsView::OnUpdate(float seconds)
{
    const bool isPlaceFree =
        !_selectedWord->HasTiles() && !_combo->IsPlaying() && !_dialogs->GetDialog<NotificationDialog>();
    const bool isShown = isPlaceFree && (_isUnlocked || _isInstruction);
    const float opacity = GetNode().Opacity() + (isShown ? seconds : -seconds) / StatisticsFadeSeconds;
    GetNode().SetOpacity(std::clamp(opacity, 0.f, 1.f));
}
