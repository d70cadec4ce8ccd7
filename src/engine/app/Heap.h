#pragma once

// Gives the heap large pages. Call this once, before any thread starts. Touching fresh memory in small pages costs more
// than drawing into it, and without a graphics card every texture is such memory.
void PrepareHeap();

// Call this only when the player has put the game aside. During play, the next screens would need the memory again.
void ReturnFreeMemory();
