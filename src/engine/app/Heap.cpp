#include "engine/app/Heap.h"

#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>

// The C libraries of phones have other options, and their textures do not lie in the heap.
#ifdef __GLIBC__
namespace
{
constexpr size_t SmallPage = 4096;
// Only addresses: a page counts when it is first used. Beyond them the heap goes on in small pages.
constexpr size_t HeapInLargePages = 96 << 20;
// Textures come and go by the megabyte. With less than those pages they would go back at once.
constexpr size_t MostSpare = HeapInLargePages + (32 << 20);
}

void PrepareHeap()
{
    // Another allocator, such as a sanitizer's, refuses. Blocks of their own would be fresh memory each time.
    if (mallopt(M_MMAP_MAX, 0) != 1)
        return;
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_TRIM_THRESHOLD, int(MostSpare));
    void* const memory = std::aligned_alloc(SmallPage, HeapInLargePages);
    madvise(memory, HeapInLargePages, MADV_HUGEPAGE);
    std::free(memory);
}

void ReturnFreeMemory()
{
    malloc_trim(0);
}
#else
void PrepareHeap() {}
void ReturnFreeMemory() {}
#endif
