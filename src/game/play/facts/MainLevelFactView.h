#pragma once

#include "game/play/facts/FactView.h"
#include "game/play/facts/MainLevelFactsList.h"

class AppAnalytics;
class LevelInfo;
class RemoteValues;

// The fact on the final screen of a main level.
class MainLevelFactView : public FactView
{
public:
    static MainLevelFactView& Build(Node& parent, const Place& place);

    void InitializeView(const LevelInfo& level);

    // Hide the otter when there is another card above this one.
    void SetOtterVisible(bool isVisible) { _otter->SetActive(isVisible); }

protected:
    void OnRated(bool isLiked) override;
    bool IsFactsEnabled() const override;
    void ExpandAction(const std::string& factMessage, const std::string& icon, Color color) override;

private:
    Service<const PacksConfig> _packs;
    Service<const MainLevelFactsList> _facts;
    Service<const RemoteValues> _config;
    Service<AppAnalytics> _analytics;
    Service<Random> _random;

    int _totalLevelId = 0;
    MainLevelFactViewInfo _info;
    Ref<Node> _otter;
};
