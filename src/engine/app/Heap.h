#pragma once

// Once, before any thread starts. Touching fresh memory in small pages costs more than drawing into it, and where the
// processor draws, every texture is such memory. So the heap gets large pages, and keeps them while the game is played.
void PrepareHeap();

// When the player has put the game aside: the next screens would need it again.
void ReturnFreeMemory();
