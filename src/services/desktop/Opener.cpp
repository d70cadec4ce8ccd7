#include "services/desktop/Opener.h"

#include "base/text/Letters.h"

#include <SDL2/SDL_misc.h>

bool IOpener::Open(const std::string& link)
{
    const std::string scheme = ToLower(link.substr(0, link.find(':') + 1));
    if (scheme != "https:" && scheme != "http:" && scheme != "mailto:")
        return false;
    HandOver(link);
    return true;
}

void DesktopOpener::HandOver(const std::string& link)
{
    SDL_OpenURL(link.c_str());
}
