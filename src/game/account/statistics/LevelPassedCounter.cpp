#include "game/account/statistics/LevelPassedCounter.h"

#include "base/log/Dbg.h"
#include "base/random/Random.h"
#include "game/analytics/AppAnalytics.h"

Task<int> LevelPassedCounter::GetValue(std::string language, int level)
{
    if (const Document document = co_await LoadDocument(language, level))
        co_return int(std::min<int64_t>(int64_t(document->Value) * MaxShardsCount, std::numeric_limits<int>::max()));
    _analytics.DBG_TrackFailedToGetLevelsPassedCounterEvent();
    co_return -1;
}

Task<> LevelPassedCounter::Increment(std::string language, int level)
{
    const Document document = co_await LoadDocument(language, level);
    if (!document)
        co_return;
    try
    {
        if (document->Value != 0)
            co_return co_await document->Increment();
        document->Value = 1;
        co_await document->Save();
    }
    catch (const std::exception& error)
    {
        Dbg::LogFormat(
            LogLevel::Error, "[Statistic] Error while increment document\nlocale = {0}\nlevel = {1}\nerror = {2}\n{3}",
            language, level, error.what(), ExceptionLog::Describe(std::current_exception()));
    }
}

Task<> LevelPassedCounter::Set(std::string language, int level, int value)
{
    const Document document = _controller.Bind<LevelPassedCounterDocument>(GetPath(language, level, 0));
    co_await document->SetField(value);
}

Task<LevelPassedCounter::Document> LevelPassedCounter::LoadDocument(std::string language, int level)
{
    if (const Document cached = _documentCache[language][level])
        co_return cached;
    try
    {
        const Document document =
            _controller.Bind<LevelPassedCounterDocument>(GetPath(language, level, _random.Range(0, MaxShardsCount)));
        co_await document->Read();
        co_return _documentCache[language][level] = document;
    }
    catch (const std::exception& error)
    {
        Dbg::LogFormat(
            LogLevel::Warning, "[Statistic] Error while loading document\nlocale = {0}\nlevel = {1}\nerror = {2}\n{3}",
            language, level, error.what(), ExceptionLog::Describe(std::current_exception()));
    }
    co_return nullptr;
}

std::string LevelPassedCounter::GetPath(const std::string& language, int level, int shard)
{
    return Format("passed_levels/{0}/levels/level_{1}/counters/counter_{2}", language, level, shard);
}
