// Alone in its folder, because the headers of X11 use names such as Window and None.
#include "engine/x11/BringToFront.h"

#include <SDL2/SDL_syswm.h>

void BringToFront(SDL_Window& window)
{
    SDL_RaiseWindow(&window);
    // On X11 this names the time of the last click in the window, and some desktops refuse it if the player has clicked
    // elsewhere since. So the game asks again, in the player's name.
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
    // The source of the request: 1 is a program, 2 the player.
    request.xclient.data.l[0] = 2;
    XSendEvent(display, DefaultRootWindow(display), False, SubstructureNotifyMask | SubstructureRedirectMask, &request);
    XFlush(display);
}
