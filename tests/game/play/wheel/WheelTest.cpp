#include "game/play/wheel/WheelFixture.h"

#include "game/play/wheel/CombineCharacterPathDrawer.h"

namespace
{
const std::u32string Alphabet = U"abcdefghij";

// A point on a curve between two letters, whose middle is "bow" units away from the straight line.
Vec2 PointOnCurve(Vec2 from, Vec2 to, float bow, float part)
{
    const Vec2 way = to - from;
    const Vec2 aside = Vec2{-way.Y, way.X} * (1 / way.Length());
    return from + way * part + aside * (bow * 4 * part * (1 - part));
}
}

// Tries every pair of letters on every wheel, in both directions and with curves to both sides, while the finger is
// seen at many places or only at a few. Old boards may need more letters than today's levels.
TEST_F(WheelFixture, ChoosesExactlyTheLettersThatTheFingerMeans)
{
    for (size_t count = 3; count <= Alphabet.size(); ++count)
    {
        StartLevel(Alphabet.substr(0, count));
        // How far the hand may swing aside: the more letters, the less water there is between them.
        const float room = count <= 5 ? 55 : count == 6 ? 30 : 20;
        for (size_t from = 0; from < count; ++from)
            for (size_t to = 0; to < count; ++to)
                for (const float bow : {-room, 0.f, room})
                    for (const int motions : {1, 3, 40})
                    {
                        if (from == to)
                            continue;
                        Words.clear();
                        Finger.Down(PlaceOf(from));
                        for (int i = 1; i <= motions; ++i)
                            Finger.Move(PointOnCurve(PlaceOf(from), PlaceOf(to), bow, float(i) / float(motions)));
                        Finger.Up(PlaceOf(to));
                        Frame();
                        Frame();
                        const std::string expected{char('a' + from), char('a' + to)};
                        EXPECT_EQ(Words, std::vector{expected}) << count << " letters, bow " << bow << ", " << motions;
                    }
    }
}

TEST_F(WheelFixture, CollectsLettersThatAFastFingerOnlyPasses)
{
    StartLevel(U"abcdef");
    Finger.Down(PlaceOf(0));
    Finger.Move(PlaceOf(1));
    Finger.Move(PlaceOf(2));
    Finger.Move(PlaceOf(3));
    Finger.Up(PlaceOf(3));
    Frame();
    EXPECT_EQ(Word().GetWord(), "abcd") << "the whole way counts in the very next frame";
    Frame();
    EXPECT_EQ(Words, std::vector<std::string>{"abcd"});
    EXPECT_EQ(Word().GetWord(), "");
}

TEST_F(WheelFixture, TakesTheLastLetterBack)
{
    StartLevel(U"abcde");
    const auto expect = [&](size_t letter, const char* word)
    {
        Finger.Move(PlaceOf(letter));
        Frame();
        EXPECT_EQ(Word().GetWord(), word);
    };
    Finger.Down(PlaceOf(0));
    expect(0, "a");
    expect(1, "ab");
    expect(2, "abc");
    expect(1, "ab");
    expect(0, "a");
    expect(1, "ab");
    expect(2, "abc");
    // Only the letter before the last one takes the last one back. Touching any other chosen letter has no effect.
    expect(0, "abc");
    expect(2, "abc");
}

TEST_F(WheelFixture, ReplaysASwipeThatWasBlocked)
{
    StartLevel(U"abcde");
    Object found;
    const auto swipe = [&](size_t letter)
    {
        Finger.Move(PlaceOf(letter));
        Frame();
    };
    // A word has just been found, and the player begins the next one while its letters are still flying.
    Input.Lock(found, "Found");
    Finger.Down(PlaceOf(0));
    Frame();
    // The finger passes a letter between two frames.
    Finger.Move(PlaceOf(1));
    swipe(2);
    EXPECT_EQ(Word().GetWord(), "");
    Input.Unlock(found);
    Frame();
    EXPECT_EQ(Word().GetWord(), "abc");
    // The same in the middle of a word.
    Input.Lock(found, "Found");
    swipe(3);
    EXPECT_EQ(Word().GetWord(), "abc");
    Input.Unlock(found);
    // The last letter is reached in the same frame in which the finger is lifted.
    Finger.Move(PlaceOf(4));
    Finger.Up(PlaceOf(4));
    Frame();
    EXPECT_EQ(Words, std::vector<std::string>{"abcde"});

    // The player may also finish whole words before the wheel is free again.
    Input.Lock(found, "Found");
    for (const size_t first : {2, 0})
    {
        Finger.Down(PlaceOf(first));
        Frame();
        Finger.Move(PlaceOf(first + 1));
        Finger.Up(PlaceOf(first + 1));
        Frame();
    }
    // The next one begins in the very frame in which the wheel is free.
    Input.Unlock(found);
    Finger.Down(PlaceOf(4));
    Finger.Move(PlaceOf(3));
    Frame();
    EXPECT_EQ(Words, (std::vector<std::string>{"abcde", "cd", "ab"}));
    EXPECT_EQ(Word().GetWord(), "ed");
    Finger.Up(PlaceOf(2));
    Frame();
    EXPECT_EQ(Words.back(), "edc");
    // Its tiles stand side by side, also the one that came in the frame of its end.
    std::vector<Vec2> tiles;
    for (const auto* tile : Stage.Root().FindAllInSubtree<SelectedWordCharacterController>())
        if (tile->GetNode().IsActiveInTree())
            tiles.push_back(tile->GetNode().WorldPosition());
    ASSERT_EQ(tiles.size(), 3);
    EXPECT_EQ(tiles[1] - tiles[0], (Vec2{104, 0}));
    EXPECT_EQ(tiles[2] - tiles[1], (Vec2{104, 0}));

    // A finger that comes from elsewhere, or has been down since the previous level, chooses nothing.
    Finger.Down({0, 900});
    Frame();
    swipe(1);
    Finger.Up({});
    Frame();
    Input.Lock(found, "Found");
    Finger.Down(PlaceOf(0));
    Frame();
    StartLevel(U"abcde");
    Input.Unlock(found);
    swipe(1);
    EXPECT_EQ(Word().GetWord(), "");
}

TEST_F(WheelFixture, AHandThatRestsBesideTheLettersCutsOffNoWord)
{
    StartLevel(U"abcdef");
    const Vec2 middle = Wheel().GetNode().WorldCenter();
    const Object flight;
    for (const Vec2 hand : {Vec2{0, 900}, middle, middle + Vec2{340, -340}})
        for (const bool isHandFirst : {true, false})
            for (const bool isBlocked : {true, false})
            {
                if (isBlocked)
                    Input.Lock(flight, "Flight");
                for (const bool isHand : {isHandFirst, !isHandFirst})
                {
                    Finger.Down(isHand ? hand : PlaceOf(0), isHand);
                    Frame();
                    Frame();
                }
                Finger.Move(PlaceOf(1), false);
                Frame();
                Input.Unlock(flight);
                Finger.Move(PlaceOf(2), false);
                Finger.Up(PlaceOf(2), false);
                Finger.Up(hand, true);
                Frame();
                Frame();
                EXPECT_EQ(std::exchange(Words, {}), std::vector<std::string>{"abc"})
                    << "at " << hand.X << " " << hand.Y << (isHandFirst ? ", first" : "")
                    << (isBlocked ? ", blocked" : "");
            }

    // A finished word still waits for the wheel when the hand comes down.
    Input.Lock(flight, "Flight");
    Finger.Down(PlaceOf(0));
    Frame();
    Finger.Move(PlaceOf(1));
    Finger.Up(PlaceOf(1));
    Frame();
    Finger.Down(middle, 1);
    Frame();
    Input.Unlock(flight);
    Frame();
    Finger.Up(middle, 1);
    Frame();
    EXPECT_EQ(Words, std::vector<std::string>{"ab"});
}

TEST_F(WheelFixture, BothThumbsDrawInTurn)
{
    StartLevel(U"abcdef");
    const Object flight;
    const auto move = [&](size_t letter, int64_t thumb)
    {
        Finger.Move(PlaceOf(letter), thumb);
        Frame();
    };
    for (const bool isBlocked : {false, true})
    {
        Finger.Down(PlaceOf(0), 1);
        move(1, 1);
        // The next word begins before the first has ended.
        Finger.Down(PlaceOf(2), 2);
        move(3, 2);
        Finger.Up(PlaceOf(1), 1);
        Frame();
        if (isBlocked)
            Input.Lock(flight, "Flight");
        move(4, 2);
        Input.Unlock(flight);
        Finger.Up(PlaceOf(4), 2);
        Frame();
        Frame();
        EXPECT_EQ(std::exchange(Words, {}), (std::vector<std::string>{"ab", "cde"})) << isBlocked;
    }

    // A finger that only moves along with the first begins no word, and cuts off none when it stays there.
    Finger.Down(PlaceOf(0), 1);
    Frame();
    Finger.Down(PlaceOf(5), 2);
    move(1, 1);
    move(4, 2);
    Finger.Up(PlaceOf(1), 1);
    Frame();
    Finger.Move(PlaceOf(4) + Vec2{30, 0}, 2);
    Frame();
    Finger.Down(PlaceOf(2), 1);
    move(3, 1);
    Finger.Up(PlaceOf(3), 1);
    Finger.Up(PlaceOf(4), 2);
    Frame();
    Frame();
    EXPECT_EQ(Words, (std::vector<std::string>{"ab", "cd"}));
}

TEST_F(WheelFixture, ShufflesTheLettersButNotTheirPlaces)
{
    StartLevel(U"abcdefghij");
    const auto letters = Wheel().BoardCharacter();
    std::vector<Vec2> places;
    for (size_t i = 0; i < letters.size(); ++i)
        places.push_back(PlaceOf(i));

    Wheel().ShuffleCharacters();
    Wheel().ShuffleCharacters();
    // The finger touches a letter before the shuffle has ended, and stays there.
    Finger.Down(places[3]);
    for (int i = 0; i < 20; ++i)
        Frame();
    EXPECT_EQ(Word().GetWord(), "");
    for (int i = 0; i < 10; ++i)
        Frame();
    EXPECT_NE(Wheel().BoardCharacter(), letters);
    EXPECT_TRUE(std::is_permutation(letters.begin(), letters.end(), Wheel().BoardCharacter().begin()));
    for (size_t i = 0; i < letters.size(); ++i)
        EXPECT_LT((PlaceOf(i) - places[i]).Length(), 0.01f);
    EXPECT_EQ(Word().GetWord(), Wheel().BoardCharacter()[3]->Character());
    Finger.Up(places[3]);
    Frame();

    // A hand that rests elsewhere chooses nothing.
    Wheel().ShuffleCharacters();
    Finger.Down({0, 900});
    for (int i = 0; i < 40; ++i)
        Frame();
    EXPECT_TRUE(Wheel().IsInteractable());
    EXPECT_EQ(Word().GetWord(), "");
}

TEST_F(WheelFixture, HandlesEveryResultAndReturnsAllObjectsToTheirPool)
{
    StartLevel(U"abc");
    for (const SelectWordResult result : EnumValues<SelectWordResult>())
    {
        Answer = result;
        Finger.Down(PlaceOf(0));
        Frame();
        Finger.Up(PlaceOf(0));
        Frame();
        EXPECT_TRUE(Wheel().UsedCharacters().empty());
    }
    EXPECT_EQ(Words.size(), 5u);
    for (int i = 0; i < 60; ++i)
        Frame();
    EXPECT_EQ(Services.Get<GameEntitiesPool>().FindInUse().size(), 3u);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

TEST_F(WheelFixture, SubmitsAWordOnlyOnceWhenItsJudgeFails)
{
    StartLevel(U"abc");
    IsBroken = true;
    Finger.Down(PlaceOf(0));
    Frame();
    Finger.Up({});
    for (int i = 0; i < 3; ++i)
        Frame();
    EXPECT_EQ(Words.size(), 1u);
    EXPECT_EQ(Word().GetWord(), "");
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
}

TEST(SmoothPathTest, RunsThroughAllPoints)
{
    const std::vector<Vec2> points{{0, 0}, {0, 100}, {0, 0}, {100, 0}};
    const std::vector<Vec2> line = SmoothPath(points, 20);
    ASSERT_EQ(line.size(), 60u);
    for (size_t i = 0; i < points.size(); ++i)
        EXPECT_EQ(line[i == 0 ? 0 : i * 20 - 1], points[i]);
    EXPECT_TRUE(SmoothPath(std::vector<Vec2>{{1, 1}}, 20).empty());
}
