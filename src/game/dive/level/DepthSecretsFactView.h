#pragma once

#include "game/dive/progress/DepthSecretsProgressService.h"
#include "game/play/facts/FactView.h"

class AppAnalytics;
class DepthSecretsFactsList;
class RemoteValues;

// Tells something about the depth that the player has just reached.
class DepthSecretsFactView : public FactView
{
public:
    static DepthSecretsFactView& Build(Node& parent, const Place& place);

    void InitializeView(const DepthSecretsLevelPassedResult& result);
    bool IsFactsEnabled() const override;

protected:
    void OnRated(bool isLiked) override;
    void ExpandAction(const std::string& factMessage, const std::string& icon, Color color) override;

private:
    Service<const DepthSecretsDepthPointsService> _depthPoints;
    Service<const DepthSecretsFactsList> _facts;
    Service<const RemoteValues> _config;
    Service<AppAnalytics> _analytics;
    int _factId = -1;
};
