#pragma once

#include <vector>

// How long all threads of the process have kept the processor busy. Other programs do not count.
double ProcessorSeconds();
double ResidentMegabytes();

// One figure a line.
void Print(const char* name, double value, const char* unit);

// What the frames of one scene cost, in milliseconds.
class FrameTimes
{
public:
    void Add(double milliseconds) { _times.push_back(milliseconds); }
    void Add(const FrameTimes& others) { _times.insert(_times.end(), others._times.begin(), others._times.end()); }
    // One of them: 0 is the fastest, 1 the slowest.
    double At(double part) const;
    void PrintAll(const char* name) const;

private:
    std::vector<double> _times;
};
