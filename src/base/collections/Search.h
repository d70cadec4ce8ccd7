#pragma once

#include <algorithm>
#include <limits>
#include <utility>
#include <vector>

// The index of the item with the smallest key, the first one if several are equal; 0 for an empty list.
template <class T, class Key>
int ArgMin(const std::vector<T>& list, Key key)
{
    int place = 0;
    double smallest = std::numeric_limits<double>::max();
    for (size_t i = 0; i < list.size(); ++i)
    {
        const double value = key(list[i]);
        if (value < smallest)
        {
            smallest = value;
            place = int(i);
        }
    }
    return place;
}

// The item with the smallest key, the first one if several are equal; a default value for an empty list.
template <class T, class Key>
T MinBy(const std::vector<T>& list, Key key)
{
    return list.empty() ? T() : list[size_t(ArgMin(list, key))];
}

// The index of the first matching item, or -1.
template <class T, class Predicate>
int IndexWhere(const std::vector<T>& list, Predicate fits)
{
    const auto found = std::find_if(list.begin(), list.end(), fits);
    return found == list.end() ? -1 : int(found - list.begin());
}

// Pairs up the items of both lists; what the longer list has beyond the shorter one is ignored.
template <class A, class B>
std::vector<std::pair<A, B>> TupleZip(const std::vector<A>& first, const std::vector<B>& second)
{
    std::vector<std::pair<A, B>> pairs;
    for (size_t i = 0; i < first.size() && i < second.size(); ++i)
        pairs.emplace_back(first[i], second[i]);
    return pairs;
}
