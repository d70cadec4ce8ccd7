#pragma once

// Once, before any thread starts. Touching fresh memory costs more than drawing into it, and where the processor draws,
// every texture is such memory. So all of it comes from one stretch of large pages, and what is freed serves again.
void PrepareHeap();
