// A graphics driver that was closed looks like a leak of the game: nobody can tell any more who holds its memory.
#if __has_feature(address_sanitizer)
extern "C" int dlclose(void*)
{
    return 0;
}
#endif
