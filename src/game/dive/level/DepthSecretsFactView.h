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
    using Super = FactView;

    static DepthSecretsFactView& Build(Node& parent, const Place& place);

    void Construct(
        const DepthSecretsDepthPointsService& depthPoints, const DepthSecretsFactsList& facts,
        const RemoteValues& config, AppAnalytics& analytics);

    void InitializeView(const DepthSecretsLevelPassedResult& result);

protected:
    void OnRated(bool isLiked) override;
    bool IsFactsEnabled() const override;
    void ExpandAction(const std::string& factMessage, const std::string& icon, Color color) override;

private:
    const DepthSecretsDepthPointsService* _depthPoints = nullptr;
    const DepthSecretsFactsList* _facts = nullptr;
    const RemoteValues* _config = nullptr;
    AppAnalytics* _analytics = nullptr;
    int _factId = -1;
};
