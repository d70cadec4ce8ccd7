#pragma once

#include "base/enums/Enum.h"
#include "engine/nodes/Component.h"

class Image;

ENUM(MonthItemViewState, Collected, Collectable, Lockable)
// When the days that are left of a month are told.
ENUM(MonthEndDaysOption, OnFirstOpen, Always, CountPerHour)

struct MonthItemStateInfo
{
    std::string ItemId;
    MonthItemViewState State = MonthItemViewState::Lockable;
};

// The finds of one month in a row, under a title.
class MontItemContainerView : public Component
{
public:
    static MontItemContainerView& Build(Node& parent, const Place& place);

    // As many as there are chests in a month.
    void SetupView(const std::vector<std::string>& itemIds);

private:
    std::vector<Ref<Image>> _items;
};
