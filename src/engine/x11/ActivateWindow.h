#pragma once

struct SDL_Window;

// Brings a window to the front, also a minimised one. SDL's own request names the time of the last click in this
// window, and many desktops refuse it if the player has clicked elsewhere since. Returns false where there is no X11.
bool ActivateOnX11(SDL_Window& window);
