#include "game/play/facts/MainLevelFactView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelInfo.h"
#include "kit/config/RemoteValues.h"
#include "kit/player/PacksConfig.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

namespace
{
// New players should not have to read in their first levels.
constexpr int MinLevelIdToShow = 2;
}

MainLevelFactView& MainLevelFactView::Build(Node& parent, const Place& place)
{
    auto& view = parent.AddNode("FactCard", place).Add<MainLevelFactView>();
    LayOut(view);
    view._otter = AddPeekingOtter(view.Content(), 732);
    return view;
}

void MainLevelFactView::InitializeView(const LevelInfo& level)
{
    FactView::InitializeView();
    _totalLevelId = level.TotalLevelId;
    _info = CreateFactViewInfo(*_packs, _totalLevelId, *_random);
    // Title and picture are those of the level's own pack, even if the fact belongs to another one. That is why the
    // first fact of each pack suits the pack before it as well.
    const PackConfig& pack = _packs->Packs.at(size_t(level.PackId));
    if (std::string fact = _facts->GetFact(_info); !fact.empty())
        Setup(std::move(fact), Phrase::Key(PacksConfig::PackTitle(level.PackId)), pack.IconSprite, pack.Tint);
}

bool MainLevelFactView::IsFactsEnabled() const
{
    return IsFactExists() && _config->FactsEnable() && _totalLevelId >= MinLevelIdToShow;
}

void MainLevelFactView::ExpandAction(const std::string& factMessage, const std::string& icon, Color color)
{
    _analytics->TrackFactOpenEvent();
    FactView::ExpandAction(factMessage, icon, color);
}

void MainLevelFactView::OnRated(bool isLiked)
{
    _analytics->TrackFactRating(_info, isLiked);
    FactView::OnRated(isLiked);
}
