#pragma once

#include "engine/nodes/Component.h"
#include "game/tournament/TournamentPrizeRemoteConfig.h"

class PanePrizeItemView;

// The goods of a prize, on a card beside its picture.
class RosterElementPrizePopupView : public Component
{
public:
    static RosterElementPrizePopupView& Build(Node& parent);

    void Setup(const TournamentPrize& prize, const Node& picture);
    void OnReset() { GetNode().SetActive(false); }

private:
    std::vector<Ref<PanePrizeItemView>> _prizeItems;
};
