#pragma once

#include "game/play/facts/FactView.h"
#include "game/play/facts/MainLevelFactsList.h"

class AppAnalytics;
class LevelInfo;
class RemoteValues;

// The fact behind a completed main level.
class MainLevelFactView : public FactView
{
public:
    using Super = FactView;
    static MainLevelFactView& Build(Node& parent, const Place& place);
    void Construct(
        const PacksConfig& packs, const MainLevelFactsList& facts, const RemoteValues& config, AppAnalytics& analytics,
        Random& random);

    void InitializeView(const LevelInfo& level);

    // It makes room for a card above this one.
    void SetOtterVisible(bool isVisible) { _otter->SetActive(isVisible); }

protected:
    void OnRated(bool isLiked) override;
    bool IsFactsEnabled() const override;
    void ExpandAction(const std::string& factMessage, const std::string& icon, Color color) override;

private:
    const PacksConfig* _packs = nullptr;
    const MainLevelFactsList* _facts = nullptr;
    const RemoteValues* _config = nullptr;
    AppAnalytics* _analytics = nullptr;
    Random* _random = nullptr;

    int _totalLevelId = 0;
    MainLevelFactViewInfo _info;
    Ref<Node> _otter;
};
