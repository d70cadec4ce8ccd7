#include "engine/app/Heap.h"

#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>

void PrepareHeap()
{
    // Another allocator, such as a sanitizer's, refuses.
    if (mallopt(M_MMAP_MAX, 0) != 1)
        return;
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_TRIM_THRESHOLD, -1);

    // Only addresses: a page counts when it is first used. The heap goes on in small pages should it ever grow beyond.
    constexpr size_t stretch = 384 << 20;
    constexpr size_t smallPage = 4096;
    void* const memory = std::aligned_alloc(smallPage, stretch);
    madvise(memory, stretch, MADV_HUGEPAGE);
    std::free(memory);
}
