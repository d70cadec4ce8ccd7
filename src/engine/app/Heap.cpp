#include "engine/app/Heap.h"

#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>

// The C libraries of phones have other options. Phones also need none of this, because their textures are not in the
// heap.
#ifdef __GLIBC__
namespace
{
constexpr size_t SmallPage = 4096;
// Reserves only addresses: a page takes up memory when it is first used. Beyond this size the heap grows in small
// pages.
constexpr size_t HeapInLargePages = 96 << 20;
// Textures of several megabytes come and go. With a limit below HeapInLargePages, their memory would be returned to the
// system at once.
constexpr size_t MaxUnusedHeap = HeapInLargePages + (32 << 20);
}

void PrepareHeap()
{
    // Keeps large blocks inside the heap, because a separate block would be fresh memory each time. Other allocators,
    // such as a sanitizer's, refuse this option.
    if (mallopt(M_MMAP_MAX, 0) != 1)
        return;
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_TRIM_THRESHOLD, int(MaxUnusedHeap));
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
