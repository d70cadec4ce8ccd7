// Never unloads graphics drivers: the memory that they keep would look like a leak of the game.
#if __has_feature(address_sanitizer)
extern "C" int dlclose(void*)
{
    return 0;
}
#endif
