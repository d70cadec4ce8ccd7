#pragma once

// Once, before any thread starts. Touching fresh memory in small pages costs more than drawing into it, and where the
// processor draws, every texture is such memory. So the heap and large textures get large pages.
void PrepareHeap();
