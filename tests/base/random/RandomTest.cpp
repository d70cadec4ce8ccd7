#include "base/random/Guid.h"
#include "base/random/Picks.h"

#include <gtest/gtest.h>
#include <regex>

#include <climits>
#include <numeric>

TEST(Random, SameDrawsOnEveryMachine)
{
    Random random(1);
    EXPECT_EQ(random.Range(0, 1000), 702);
    const Random::State state = random.GetState();
    const int next = random.Range(INT_MIN, INT_MAX);
    random.SetState(state);
    EXPECT_EQ(random.Range(INT_MIN, INT_MAX), next);
}

TEST(Random, RangesAndTheirEnds)
{
    Random random(5);
    std::vector<int> counts(6);
    for (int i = 0; i < 60000; ++i)
        ++counts.at(size_t(random.Range(-3, 3) + 3));
    for (const int count : counts)
        EXPECT_NEAR(count, 10000, 500);
    EXPECT_EQ(random.Range(4, 4), 4);
    EXPECT_EQ(random.Range(4, 1), 4);
    for (int i = 0; i < 10000; ++i)
    {
        const float real = random.Range(0.1f, 0.3f);
        EXPECT_TRUE(real >= 0.1f && real <= 0.3f);
    }
    EXPECT_EQ(random.Range(0.7f, 0.7f), 0.7f);
}

TEST(Picks, FromLists)
{
    Random random(7);
    const std::vector<int> none;
    const std::vector<int> three{1, 2, 3};
    EXPECT_EQ(GetRandomItem(none, random), 0);
    EXPECT_FALSE(TryGetRandomItem(none, random));

    std::vector<int> all = GetRandomItems(three, 5, random);
    std::sort(all.begin(), all.end());
    EXPECT_EQ(all, three);

    for (int i = 0; i < 100; ++i)
        EXPECT_EQ(GetRandomItemByProbability(three, [](int item) { return item == 2; }, random), 2);
    EXPECT_EQ(GetRandomItemByProbability(three, [](int) { return 0; }, random), 3);
}

TEST(Picks, Shuffles)
{
    std::vector<int> numbers(50);
    std::iota(numbers.begin(), numbers.end(), 0);
    Random random(3);
    std::vector<int> shuffled = Shuffle(numbers, random);
    std::vector<int> inPlace = numbers;
    ShuffleNonAlloc(inPlace, random);
    for (std::vector<int>* list : {&shuffled, &inPlace})
    {
        EXPECT_NE(*list, numbers);
        std::sort(list->begin(), list->end());
        EXPECT_EQ(*list, numbers);
    }

    const Random::State state = random.GetState();
    std::vector<int> one{1};
    ShuffleNonAlloc(one, random);
    EXPECT_EQ(random.GetState(), state);
    EXPECT_EQ(Shuffle(one, random), one);
}

TEST(RandomTest, GuidsHaveTheirFormsAndDiffer)
{
    EXPECT_TRUE(
        std::regex_match(NewGuid(), std::regex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}")));
    EXPECT_NE(NewGuid(), NewGuid());
    for (int i = 0; i < 100; ++i)
        EXPECT_TRUE(std::regex_match(UniquePlayerGuid::NewGuid(), std::regex("([A-Z0-9]{4}-){2}[A-Z0-9]{4}")));
}
