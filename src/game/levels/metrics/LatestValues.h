#pragma once

#include <cstddef>
#include <vector>

// The list with one more value, without its oldest one when it is full.
template <class T>
std::vector<T> WithLatest(std::vector<T> values, T value, size_t maxCount)
{
    if (values.size() >= maxCount)
        values.erase(values.begin());
    values.push_back(std::move(value));
    return values;
}
