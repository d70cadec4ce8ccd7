#pragma once

struct SDL_Window;

// Brings a window to the front when the player wants it, also a minimised one.
void BringToFront(SDL_Window& window);
