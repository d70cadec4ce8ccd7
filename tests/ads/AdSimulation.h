#pragma once

#include "ads/AdsRig.h"

// One run of the game in which everything that can go wrong with ads does so at random, determined by the seed. What
// should have happened is read from the mediation's log, never from the library.
class AdSimulation : public AdsRig
{
public:
    // Counted over all runs, to notice when the simulation no longer covers something.
    struct Totals
    {
        int Requests = 0;
        int Shows = 0;
        int Paid = 0;
        int JudgedByEvents = 0;
        int FaultFreeChecks = 0;
    };

    AdSimulation(uint32_t seed, Totals& totals);
    ~AdSimulation() override { Retire(); }

    // Returns what went wrong first, with the end of the log; empty when nothing did.
    std::string Play();

private:
    // One call of Show.
    struct Request
    {
        bool IsVideo = false;
        double PlayTime = 0;
        int Answers = 0;
        int Payments = 0;
        // Read from the log once the request has reached the service.
        std::string Unit;
        int Show = 0;
        std::string TrackingId;
        bool IsWatched = false;
        // The play time of the frame that delivers the event.
        std::map<std::string, double> Events;
        bool IsCutOff = false;
    };

    bool Chance(double probability) { return _random.Range(0.f, 1.f) < probability; }
    template <class T>
    T PickOne(std::initializer_list<T> values)
    {
        return values.begin()[_random.Range(0, int(values.size()))];
    }

    void Begin();
    void Frame(const std::function<void()>& update = {});
    void PlayRandomly(int requests);
    void ChangeRandomCondition();
    void InjectRandomFaults(const std::string& event);
    void Act();
    Task<> Click(bool isVideo);
    void OnLogEntry(const MediationLogEntry& entry);

    void RunWithoutFaults();
    void CheckNothingIsStuck();
    bool AreAllRejected(AdFormat format) const;
    void DisposeAndCheck();
    void FreeAndCheck();
    void CheckRequest(const Request& request);
    void Expect(bool holds, const std::string& what);

    Random _random;
    Totals& _totals;
    AdConfiguration _builtIn;
    // How long a video must be watched to pay; 0 switches this rule off.
    float _minWatchedSeconds = 0;
    // True when several units compete. In the last part of such a run, one of them has no ads.
    bool _hasUnitWithoutAds = false;
    std::string _unitWithoutAds;
    bool _hasPlaceholder = false;
    double _faultRate = 0;
    Task<bool> _start;
    std::vector<Request> _requests;
    std::vector<std::pair<size_t, std::string>> _undelivered;
    std::map<std::string, int> _started;
    std::map<std::string, int> _finished;
    std::set<std::string> _rejected;
    std::string _failure;
};
