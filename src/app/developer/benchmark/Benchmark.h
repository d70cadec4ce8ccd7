#pragma once

// Measures how fast the game is and prints one figure per line. It never fails because of a figure. Call it first of
// all, because the time to the first picture counts from the start of the process. A trial runs the same steps with
// fewer repetitions, to check that they still work.
void RunBenchmark(bool isTrial = false);
