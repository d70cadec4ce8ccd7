// Alone in its folder, because the headers of X11 use names such as Window and None.
#include "engine/x11/ActivateWindow.h"

#include <SDL2/SDL_syswm.h>

void ActivateOnX11(SDL_Window& window)
{
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    if (!SDL_GetWindowWMInfo(&window, &system) || system.subsystem != SDL_SYSWM_X11)
        return;
    Display* const display = system.info.x11.display;
    XEvent request{};
    request.xclient.type = ClientMessage;
    request.xclient.window = system.info.x11.window;
    request.xclient.message_type = XInternAtom(display, "_NET_ACTIVE_WINDOW", False);
    request.xclient.format = 32;
    // The wish of the player, not of the program.
    request.xclient.data.l[0] = 2;
    XSendEvent(display, DefaultRootWindow(display), False, SubstructureNotifyMask | SubstructureRedirectMask, &request);
    XFlush(display);
}
