#include "engine/app/Heap.h"

#include <cerrno>
#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>

// The C libraries of phones have other options, and their textures do not lie in the heap.
#ifdef __GLIBC__
namespace
{
constexpr size_t SmallPage = 4096;
constexpr size_t LargePage = 2 << 20;
// Only addresses: a page counts when it is first used. Beyond them the heap goes on in small pages.
constexpr size_t HeapInLargePages = 56 << 20;
// No hole in the heap has room for such an alignment, so the block is mapped by itself.
constexpr size_t OwnMapping = 64 << 20;

bool isHeapPrepared = false;
}

void PrepareHeap()
{
    // Another allocator, such as a sanitizer's, refuses.
    isHeapPrepared = mallopt(M_MMAP_MAX, 0) == 1;
    if (!isHeapPrepared)
        return;
    mallopt(M_ARENA_MAX, 1);
    // The processor's driver takes and frees megabytes in every frame.
    mallopt(M_TRIM_THRESHOLD, int(OwnMapping));
    void* const memory = std::aligned_alloc(SmallPage, HeapInLargePages);
    madvise(memory, HeapInLargePages, MADV_HUGEPAGE);
    std::free(memory);
    mallopt(M_MMAP_MAX, 65536);
    mallopt(M_MMAP_THRESHOLD, 16 << 20);
}

// Takes the place of the C library's, since the driver asks for its textures here. Large ones stay out of the heap: an
// aligned block never fits into the hole that its like has left, so the heap would grow without end.
extern "C" int posix_memalign(void** result, size_t alignment, size_t size) noexcept
{
    if (alignment < sizeof(void*) || (alignment & (alignment - 1)))
        return EINVAL;
    const bool isLarge = isHeapPrepared && size >= LargePage / 8 && size < OwnMapping && alignment < OwnMapping;
    // A large page that is half used is worth it.
    if (isLarge && size % LargePage >= LargePage / 2)
        size += LargePage - size % LargePage;
    void* memory = isLarge ? memalign(OwnMapping, size) : nullptr;
    if (memory)
        madvise(memory, size, MADV_HUGEPAGE);
    else
        memory = memalign(alignment, size);
    if (!memory)
        return ENOMEM;
    *result = memory;
    return 0;
}
#else
void PrepareHeap() {}
#endif
