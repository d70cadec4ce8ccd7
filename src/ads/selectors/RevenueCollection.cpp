#include "ads/selectors/RevenueCollection.h"

#include "base/json/Archive.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

#include <algorithm>
#include <limits>
#include <numeric>

void RevenueCollectionState::Fields(Archive& a)
{
    a("Data", Data);
    a("Count", Count);
    a("Capacity", Capacity);
}

RevenueCollection::RevenueCollection(int capacity, const std::optional<RevenueCollectionState>& state)
    : _capacity(std::max(capacity, 0))
{
    if (!state || state->Capacity == 0)
        return;
    const int count = std::min({_capacity, std::max(state->Count, 0), int(state->Data.size())});
    _values.assign(state->Data.begin(), state->Data.begin() + count);
}

double RevenueCollection::MinValue() const
{
    return _values.empty() ? std::numeric_limits<double>::max() : std::ranges::min(_values);
}

double RevenueCollection::MaxValue() const
{
    return _values.empty() ? std::numeric_limits<double>::lowest() : std::ranges::max(_values);
}

void RevenueCollection::Add(double value)
{
    _values.push_back(value);
    ShiftLastToStart(Count() - _capacity);
}

void RevenueCollection::ShiftLastToStart(int count)
{
    _values.erase(_values.begin(), _values.begin() + std::clamp(count, 0, Count()));
}

double RevenueCollection::SumAll() const
{
    return std::accumulate(_values.begin(), _values.end(), 0.);
}

std::vector<double> RevenueCollection::CopySorted() const
{
    std::vector<double> sorted = _values;
    std::sort(sorted.begin(), sorted.end());
    return sorted;
}

RevenueCollectionState RevenueCollection::GetState() const
{
    RevenueCollectionState state{_values, Count(), _capacity};
    state.Data.resize(size_t(_capacity));
    return state;
}

std::string RevenueCollection::GetValuesString() const
{
    std::vector<std::string> texts;
    for (const double value : _values)
        texts.push_back(NumberText(value));
    return Join(texts, ", ");
}
