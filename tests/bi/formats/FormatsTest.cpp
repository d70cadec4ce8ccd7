#include "base/hashes/Gzip.h"
#include "bi/BiFixture.h"
#include "bi/formats/KeysCache.h"
#include "bi/formats/MillisecondFormatters.h"
#include "bi/formats/TimeFormatters.h"
#include "bi/frame/TimerAction.h"
#include "bi/storage/documents/ConverterStorageData.h"

namespace
{
using BiFormatsTest = BiFixture;

class UnitLetters : public Bi::IProviderTextTime
{
    std::string TextMeasure(Bi::KeyTimeMeasures unit) const override { return {"dhms"[int(unit)]}; }
};
}

TEST_F(BiFormatsTest, LengthsOfTimeShowTheirLargestUnits)
{
    const UnitLetters units;
    const std::pair<int, const char*> cases[] = {
        {59, "59s | 0m | 0m 59s | 0h 00m 59s"},
        {60, "1m | 1m | 1m 00s | 0h 01m 00s"},
        {3909, "1h | 1h 05m | 1h 05m | 1h 05m 09s"},
        {51 * 3600, "2d | 51h 00m | 2d 03h | 2d 03h 00m"}};
    for (const auto& [seconds, texts] : cases)
    {
        const TimeSpan span = TimeSpan::FromSeconds(seconds);
        EXPECT_EQ(
            Format(
                "{0} | {1} | {2} | {3}", Bi::FormatterTimeOneValue(units, true).FormatTime(span),
                Bi::FormatterTimerHourMinutes(units).FormatTime(span),
                Bi::FormatterTimerTwoValues(units).FormatTime(span),
                Bi::FormatterTimerThreeValue(units).FormatTime(span)),
            texts);
    }
    EXPECT_EQ(
        Bi::FormatterOneValueType(units, Bi::KeyTimeMeasures::Minutes, true).FormatTime(TimeSpan::FromHours(2)),
        "120m");
    EXPECT_EQ(Bi::FormatterMsRoundSec("{0} s").Format(1500), "1.5 s");
    EXPECT_EQ(Bi::FormatterMsRoundWithValue(5).Format(14'900), "10");
    EXPECT_EQ(Bi::FormatterMsRoundWithValue(0).Format(14'900), "0");
}

TEST_F(BiFormatsTest, AKeyIsBuiltOnce)
{
    int builds = 0;
    Bi::KeysCacheBuilder keys("s", [&](auto& key, auto& storage) { return storage + key + std::to_string(++builds); });
    keys.GetKey("k");
    EXPECT_EQ(keys.GetKey("k"), "sk1");
    EXPECT_EQ(Bi::KeysCacheTemplate("a/{0}/b").GetKey("k"), "a/k/b");
    EXPECT_EQ(Bi::KeysCacheTemplate("").GetKey("k"), "k");
    EXPECT_EQ(Bi::KeysCacheSymbolReplaced('.', '_').GetKey("a.b.c"), "a_b_c");
}

TEST_F(BiFormatsTest, OnlyThePasswordOpensAnEncryptedText)
{
    const Bi::EncryptorBase64 encryptor({"secret", "3a91c40e7b55d218"}, Logger);
    EXPECT_EQ(encryptor.Encrypt("море"), "R9DSDrC01ZU8GjUlLP87tQ==");
    const Bi::ConverterStorageDataSerializedEncrypted converter(encryptor);
    EXPECT_EQ(converter.Parse(converter.Serialize("text")), Json("text"));

    EXPECT_THROW(encryptor.Decrypt("AAAA"), FormatError);
    ASSERT_EQ(Errors.size(), 2u);
    EXPECT_EQ(Errors[0], "Decrypt exception: str length: 4; first symbols: AAAA; last symbols: AAAA; ");
}

TEST_F(BiFormatsTest, UnpackingRefusesWhatIsCutOffOrTooLarge)
{
    const std::string text(100'000, 'a');
    const std::string packed = Gzip(text);
    EXPECT_EQ(Gunzip(packed, text.size()), text);
    EXPECT_THROW(Gunzip(packed, text.size() - 1), FormatError);
    EXPECT_THROW(Gunzip(packed.substr(0, packed.size() - 1), text.size()), FormatError);
    EXPECT_THROW(Gunzip("", 10), FormatError);
}

TEST_F(BiFormatsTest, ATimerRunsOnceOrUntilItIsStopped)
{
    int onces = 0;
    int loops = 0;
    Bi::TimerAction once([&] { ++onces; }, 1, false);
    Bi::TimerAction loop([&] { ++loops; }, 1, true);
    once.Start();
    loop.Start();
    Run(0.7);
    once.Start();
    Run(0.7);
    EXPECT_EQ(onces, 0);
    Run(1.2);
    loop.Stop();
    Run(3);
    EXPECT_EQ(onces, 1);
    EXPECT_EQ(loops, 2);
    EXPECT_FALSE(once.IsRunning());
}
