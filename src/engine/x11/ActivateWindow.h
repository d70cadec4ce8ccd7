#pragma once

struct SDL_Window;

// Brings a window to the front, also a minimised one. SDL's own request names the time of the last click in this
// window, and many desktops refuse it if the player has clicked elsewhere since. Does nothing where there is no X11.
void ActivateOnX11(SDL_Window& window);
