#pragma once

#include <cstdint>
#include <memory>
#include <vector>

// Leaves fresh memory as it is.
template <class T>
struct UnclearedAllocator : std::allocator<T>
{
    template <class U>
    struct rebind
    {
        using other = UnclearedAllocator<U>;
    };
    template <class U>
    void construct(U* place)
    {
        ::new (place) U;
    }
};

// Four bytes each. They are written right after they are made, so nobody clears them first.
using PixelValues = std::vector<uint32_t, UnclearedAllocator<uint32_t>>;
