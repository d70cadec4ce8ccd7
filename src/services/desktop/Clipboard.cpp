#include "services/desktop/Clipboard.h"

#include <memory>
#include <SDL2/SDL_clipboard.h>

void DesktopClipboard::SetText(const std::string& text)
{
    SDL_SetClipboardText(text.c_str());
}

std::string DesktopClipboard::Text() const
{
    const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}
