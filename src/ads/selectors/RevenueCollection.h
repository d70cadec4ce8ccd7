#pragma once

#include <optional>
#include <string>
#include <vector>

class Archive;

// The stored form of the window. Data always has Capacity entries; those beyond Count are 0.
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
    // If the stored window is too large, only its oldest prices are kept.
    explicit RevenueCollection(int capacity = 0, const std::optional<RevenueCollectionState>& state = {});

    int Count() const { return int(_values.size()); }
    int Capacity() const { return _capacity; }
    // In an empty window the minimum is the largest double, and the maximum the lowest.
    double MinValue() const;
    double MaxValue() const;
    // If the window is full, this drops the oldest price.
    void Add(double value);
    // Drops this many of the oldest prices.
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
