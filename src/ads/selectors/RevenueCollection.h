#pragma once

#include <optional>
#include <string>
#include <vector>

class Archive;

// The window as it is stored: the places beyond the count hold 0.
struct RevenueCollectionState
{
    std::vector<double> Data;
    int Count = 0;
    int Capacity = 0;

    void Fields(Archive& a);
};

// The last few prices of a banner, the oldest first.
class RevenueCollection
{
public:
    // Of a stored window that is larger it keeps the oldest.
    explicit RevenueCollection(int capacity = 0, const std::optional<RevenueCollectionState>& state = {});

    int Count() const { return int(_values.size()); }
    int Capacity() const { return _capacity; }
    // Of an empty window the largest number, and its negative.
    double MinValue() const;
    double MaxValue() const;
    // In a full window the oldest falls out.
    void Add(double value);
    // Drops so many of the oldest.
    void ShiftLastToStart(int count);
    void Clear() { _values.clear(); }

    double SumAll() const;
    std::vector<double> CopySorted() const;
    RevenueCollectionState GetState() const;
    std::string GetValuesString() const;

private:
    std::vector<double> _values;
    int _capacity;
};
