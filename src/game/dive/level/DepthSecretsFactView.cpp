#include "game/dive/level/DepthSecretsFactView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/play/facts/DepthSecretsFactsList.h"
#include "kit/config/RemoteValues.h"
#include "kit/look/Colors.h"

DepthSecretsFactView& DepthSecretsFactView::Build(Node& parent, const Place& place)
{
    auto& view = parent.AddNode("FactCard", place).Add<DepthSecretsFactView>();
    LayOut(view);
    return view;
}

void DepthSecretsFactView::InitializeView(const DepthSecretsLevelPassedResult& result)
{
    FactView::InitializeView();
    const auto point = _depthPoints->TryGetDepthPoint(result.PassedLevelId);
    _factId = point && result.IsPackPassed ? point->Id : -1;
    if (std::string fact = _facts->GetFact(_factId); !fact.empty())
        Setup(std::move(fact), _facts->GetTitle(point->Depth()), "icons/dive", Colors::Lagoon);
}

bool DepthSecretsFactView::IsFactsEnabled() const
{
    return IsFactExists() && _facts->GetFactsCount() >= _depthPoints->DepthPointsCount() &&
           _config->CrosswordFactsEnable();
}

void DepthSecretsFactView::ExpandAction(const std::string& factMessage, const std::string& icon, Color color)
{
    _analytics->TrackCrosswordFactOpenEvent();
    FactView::ExpandAction(factMessage, icon, color);
}

void DepthSecretsFactView::OnRated(bool isLiked)
{
    _analytics->TrackCrosswordFactRating(_factId, isLiked);
    FactView::OnRated(isLiked);
}
