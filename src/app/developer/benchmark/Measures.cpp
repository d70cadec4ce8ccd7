#include "app/developer/benchmark/Measures.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <fstream>
#include <string>
#include <unistd.h>

double ProcessorSeconds()
{
    timespec time{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

double ResidentMegabytes()
{
    std::ifstream file("/proc/self/statm");
    double all = 0;
    double resident = 0;
    file >> all >> resident;
    return resident * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

void Print(const char* name, double value, const char* unit)
{
    std::printf("%-58s %9.3f %s\n", name, value, unit);
    std::fflush(stdout);
}

double FrameTimes::Quantile(double fraction) const
{
    std::vector<double> sorted = _times;
    std::sort(sorted.begin(), sorted.end());
    return sorted.empty() ? 0 : sorted[size_t(fraction * double(sorted.size() - 1))];
}

void FrameTimes::PrintSummary(const char* name) const
{
    Print((std::string(name) + ", median").c_str(), Quantile(0.5), "ms");
    Print((std::string(name) + ", 99th percentile").c_str(), Quantile(0.99), "ms");
}
