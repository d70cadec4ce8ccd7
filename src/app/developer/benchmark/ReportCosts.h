#pragma once

// Prints what the reports add to the frame in which a word is judged: without a host, and offline with a full queue.
void MeasureReports();
