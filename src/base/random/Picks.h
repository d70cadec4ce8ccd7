#pragma once

#include "base/errors/Errors.h"
#include "base/random/Random.h"

#include <algorithm>
#include <optional>
#include <utility>
#include <vector>

// One of the items, or nothing when there are none.
template <class T>
std::optional<T> TryGetRandomItem(const std::vector<T>& source, Random& random)
{
    if (source.empty())
        return {};
    return source[size_t(random.Range(0, int32_t(source.size())))];
}

// One of the items, or an empty value when there are none.
template <class T>
T GetRandomItem(const std::vector<T>& source, Random& random)
{
    return TryGetRandomItem(source, random).value_or(T());
}

// One of the first "size" items; an empty value when the list is shorter and the choice falls beyond its end.
template <class T>
T GetRandomItem(const std::vector<T>& source, int size, Random& random)
{
    const size_t place = size_t(random.Range(0, size));
    return place < source.size() ? source[place] : T();
}

// Up to count items, each taken once.
template <class T>
std::vector<T> GetRandomItems(const std::vector<T>& source, int count, Random& random)
{
    std::vector<T> pool = source;
    std::vector<T> items;
    for (; count > 0 && !pool.empty(); --count)
    {
        items.push_back(GetRandomItem(pool, random));
        pool.erase(std::find(pool.begin(), pool.end(), items.back()));
    }
    return items;
}

// One of the items; an item of twice the weight comes twice as often.
template <class T, class Weight>
const T& GetRandomItemByProbability(const std::vector<T>& list, Weight weight, Random& random)
{
    if (list.empty())
        throw ArgumentError("there is nothing to choose from");
    float total = 0;
    for (const T& item : list)
        total += float(weight(item));
    float rest = total * random.Range(0.f, 1.f);
    for (const T& item : list)
    {
        const float own = float(weight(item));
        if (rest < own)
            return item;
        rest -= own;
    }
    return list.back();
}

// The items in random order.
template <class T>
std::vector<T> Shuffle(std::vector<T> source, Random& random)
{
    std::vector<T> shuffled;
    shuffled.reserve(source.size());
    for (size_t i = source.size(); i > 0; --i)
    {
        const size_t pick = size_t(random.Range(0, int32_t(i)));
        shuffled.push_back(source[pick]);
        source[pick] = source[i - 1];
    }
    return shuffled;
}

// Shuffles in place. With the same seed the order differs from that of Shuffle.
template <class T>
void ShuffleNonAlloc(std::vector<T>& list, Random& random)
{
    for (size_t count = list.size(); count > 1;)
    {
        const size_t pick = size_t(random.Range(0, int32_t(count)));
        --count;
        std::swap(list[pick], list[count]);
    }
}
