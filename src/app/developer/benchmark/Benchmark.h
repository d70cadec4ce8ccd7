#pragma once

// Measures how fast the game is and prints one figure a line. It never fails on a number.
// The first picture counts from the start of the process, so this has to be the first thing it does.
// A trial goes the same way with few of its repetitions, only to see that it is open.
void RunBenchmark(bool isTrial = false);
