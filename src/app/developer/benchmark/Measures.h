#pragma once

#include <vector>

// The processor time that all threads of this process have used so far.
double ProcessorSeconds();
double ResidentMegabytes();

void Print(const char* name, double value, const char* unit);

// What the frames of one scene cost, in milliseconds.
class FrameTimes
{
public:
    void Add(double milliseconds) { _times.push_back(milliseconds); }
    void Add(const FrameTimes& others) { _times.insert(_times.end(), others._times.begin(), others._times.end()); }
    // The time at this position when all are sorted: 0 is the fastest, 0.5 the median, 1 the slowest.
    double Quantile(double fraction) const;
    void PrintSummary(const char* name) const;

private:
    std::vector<double> _times;
};
