#include "engine/audio/Mixer.h"
#include "base/files/WholeFile.h"
#include "engine/resources/ResourceFolder.h"

#include <cmath>
#include <gtest/gtest.h>

namespace
{
std::shared_ptr<Sound> Load(const std::string& name)
{
    const auto folder = ResourceFolder() / "sounds";
    const auto sound = std::make_shared<Sound>(name, ReadWholeFile(folder / (name + ".ogg")).value());
    if (!sound->IsMusic())
        sound->Decode();
    return sound;
}

std::vector<float> Mix(Mixer& mixer, size_t frames)
{
    std::vector<float> samples(frames * 2);
    mixer.Mix(samples.data(), frames);
    return samples;
}

float Loudness(const std::vector<float>& samples)
{
    float sum = 0;
    for (const float sample : samples)
        sum += sample * sample;
    return std::sqrt(sum / float(samples.size()));
}
}

TEST(MixerTest, KnowsTheExactLengthWithoutDecoding)
{
    for (const char* name : {"button", "jackpot", "pebble-1"})
    {
        const auto sound = Load(name);
        EXPECT_EQ(double(sound->Samples().size()) / sound->Channels() / SampleRate, sound->Seconds()) << name;
    }
    EXPECT_DOUBLE_EQ(Load("main-theme")->Seconds(), 120);
}

// The second round of a loop equals the first one, sample by sample, however many samples the sound card requests at
// once.
TEST(MixerTest, LoopsJoinWithoutAGap)
{
    for (const char* name : {"button", "star-day"})
    {
        const auto sound = Load(name);
        const size_t length = size_t(std::llround(sound->Seconds() * SampleRate));
        Mixer mixer;
        mixer.SetGain(1, 1);
        mixer.Start({1, sound, 1, true});
        std::vector<float> all;
        while (all.size() < length * 2 + 44'100)
        {
            const auto part = Mix(mixer, 509);
            all.insert(all.end(), part.begin(), part.end());
        }
        EXPECT_GT(Loudness(all), 0.001f) << name;
        const std::vector<float> first(all.begin(), all.begin() + 20'000);
        const std::vector<float> second(all.begin() + long(length * 2), all.begin() + long(length * 2) + 20'000);
        EXPECT_EQ(first, second) << name;
    }
}

TEST(MixerTest, HearsTheLatestFourOfOneSound)
{
    const auto sound = Load("jackpot");
    const auto loudness = [&](int count)
    {
        Mixer mixer;
        mixer.SetGain(1, 0.1f);
        for (int i = 0; i < count; ++i)
            mixer.Start({1, sound, 1, false, true});
        Mix(mixer, 512);
        return Loudness(Mix(mixer, 4096));
    };
    EXPECT_NEAR(loudness(4), 4 * loudness(1), 1e-5);
    EXPECT_NEAR(loudness(9), 4 * loudness(1), 1e-5);
}

TEST(MixerTest, AMutedSoundGoesOnAndAStoppedOneEndsSoftly)
{
    const auto sound = Load("main-theme");
    Mixer heard;
    Mixer muted;
    for (Mixer* mixer : {&heard, &muted})
    {
        mixer->SetGain(1, 1);
        mixer->Start({1, sound, 1, true});
        Mix(*mixer, 50'000);
    }
    muted.SetGain(1, 0);
    Mix(heard, 50'000);
    Mix(muted, 50'000);
    EXPECT_EQ(Loudness(Mix(muted, 512)), 0);
    Mix(heard, 512);
    muted.SetGain(1, 1);
    Mix(heard, 512);
    Mix(muted, 512);
    EXPECT_EQ(Mix(heard, 512), Mix(muted, 512));

    heard.Stop(1);
    const auto last = Mix(heard, 512);
    EXPECT_GT(Loudness(last), 0);
    EXPECT_NEAR(last.back(), 0, 1e-4);
    EXPECT_EQ(Loudness(Mix(heard, 512)), 0);
}

TEST(MixerTest, OnlyLoopsGoOnAfterATimeWithoutAListener)
{
    for (const bool isLooping : {true, false})
    {
        Mixer mixer;
        mixer.SetGain(1, 1);
        mixer.Start({1, Load("jackpot"), 1, isLooping});
        mixer.Skip();
        EXPECT_EQ(Loudness(Mix(mixer, 4096)) > 0, isLooping);
    }
}
