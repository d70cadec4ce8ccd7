#pragma once

#include "game/account/documents/FirestoreController.h"

#include <map>

class AppAnalytics;
class Random;

// One of the shards that count the passes of a level.
struct LevelPassedCounterDocument : FirestoreDocument<LevelPassedCounterDocument>
{
    int Value = 0;

    void Fields(Archive& a) { a("Value", Value); }
    void OnDataLoad(const LevelPassedCounterDocument& source) override { Value = source.Value; }

    Task<> Increment() { return IncrementField("Value", 1); }
    Task<std::optional<int64_t>> SetField(int value) { return UpdateField("Value", value); }
};

// Estimates how many players have passed a level from one random shard of its counter. Each run reads only that shard
// of a level, and only once.
class LevelPassedCounter : public Object
{
public:
    static constexpr int MaxShardsCount = 3;

    LevelPassedCounter(FirestoreController& controller, Random& random, AppAnalytics& analytics)
        : _controller(controller),
          _random(random),
          _analytics(analytics)
    {
    }
    ~LevelPassedCounter() override { Retire(); }

    // Returns -1 if the counter cannot be read.
    Task<int> GetValue(std::string language, int level);
    Task<> Increment(std::string language, int level);
    // Writes the first shard.
    Task<> Set(std::string language, int level, int value);

private:
    using Document = std::shared_ptr<LevelPassedCounterDocument>;

    // Null after a failure.
    Task<Document> LoadDocument(std::string language, int level);
    static std::string GetPath(const std::string& language, int level, int shard);

    FirestoreController& _controller;
    Random& _random;
    AppAnalytics& _analytics;
    std::map<std::string, std::map<int, Document>> _documentCache;
};
