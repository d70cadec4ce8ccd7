#include "engine/pools/ObjectsPool.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/Tweens.h"

#include <gtest/gtest.h>

namespace
{
std::string poolSteps;

struct Piece : PoolableObject
{
    void OnEnable() override { Write("enable"); }
    void OnInitialize() override { Write("initialize"); }
    void OnSetup() override { Write(GetNode().IsActiveInTree() ? "setup" : "setup-inactive"); }
    void OnReset() override { Write("reset"); }
    void Write(std::string_view step) { poolSteps += std::string(step) + " "; }
};

struct Tile : Piece
{
    static Tile& Build(Node& parent) { return parent.AddNode("Tile", Place::Center({10, 10})).Add<Tile>(); }
};

struct Letter : Piece
{
    static Letter& Build(Node& parent) { return parent.AddNode("Letter").Add<Letter>(); }
};

struct ObjectsPoolTest : testing::Test
{
    Tweens tweens;
    Container container{"Main"};
    Scene scene{container, {1000, 1000}};
    BaseObjectsPool<Piece>& pool = scene.Root().AddNode("PiecesPool").Add<BaseObjectsPool<Piece>>();
    Node& board = scene.Root().AddNode("board");

    void SetUp() override
    {
        poolSteps.clear();
        pool.AddTemplate<Tile>({.InitialSize = 3});
        pool.AddTemplate<Letter>({.IsDisposable = true});
    }
    static std::string Take() { return std::exchange(poolSteps, ""); }
};
}

TEST_F(ObjectsPoolTest, CallsTheHooksInTheirOrder)
{
    scene.Start();
    Tile& tile = pool.GetFromPool<Tile>({30, 40}, board);
    EXPECT_EQ(Take(), "enable initialize setup ");
    EXPECT_EQ(tile.GetNode().Parent(), &board);
    EXPECT_EQ(tile.GetNode().WorldPosition(), (Vec2{30, 40}));
    const PoolRef<Tile> use = tile;
    const CancelToken token = tile.InUseToken();
    Tween::Fade(tile, 0, 1);
    pool.ReturnToPool(tile);
    pool.ReturnToPool(tile);
    EXPECT_EQ(Take(), "reset ");
    EXPECT_FALSE(use);
    EXPECT_TRUE(token.IsCancelled());
    EXPECT_FALSE(Tweens::IsAnyPlaying(tile));
    EXPECT_FALSE(tile.GetNode().IsActiveInTree());
    EXPECT_EQ(&pool.GetFromPool<Tile>(board), &tile);
    EXPECT_EQ(Take(), "setup-inactive enable ");
    // A late callback of the first use must not reach the second one.
    EXPECT_FALSE(use);
    EXPECT_EQ(pool.FindInUse().size(), 1u);
}

TEST_F(ObjectsPoolTest, IsFilledWhenItIsFirstNeeded)
{
    pool.NeedFillInitial = true;
    pool.GetFromPool<Tile>(board);
    EXPECT_EQ(Take(), "enable initialize enable initialize enable initialize setup-inactive enable ");
    EXPECT_EQ(pool.CountIdle<Tile>(), 2);
    scene.Start();
    EXPECT_EQ(pool.CountIdle<Tile>(), 2);
    EXPECT_THROW(pool.GetFromPool<Piece>(), std::out_of_range);
}

TEST_F(ObjectsPoolTest, DestroysDisposableCopiesLater)
{
    scene.Start();
    const Ref<Letter> letter = pool.GetFromPool<Letter>(board);
    pool.ReturnToPool(*letter);
    scene.Update(1.4f);
    ASSERT_TRUE(letter);
    EXPECT_FALSE(letter->GetNode().IsActive());
    EXPECT_NE(&pool.GetFromPool<Letter>(board), letter.Get());
    scene.Update(0.2f);
    EXPECT_FALSE(letter);
}

TEST_F(ObjectsPoolTest, SendsGuestsHomeBeforeACopySleeps)
{
    scene.Start();
    Tile& tile = pool.GetFromPool<Tile>(board);
    Node& hand = board.AddNode("hand");
    hand.SetParent(tile.GetNode());
    Node& part = tile.GetNode().AddNode("part");
    part.SetParent(tile.GetNode().AddNode("slot"));
    Letter& letter = pool.GetFromPool<Letter>(tile.GetNode());
    pool.ReturnToPool(tile);
    EXPECT_EQ(hand.Parent(), &board);
    // Nodes that were made or taken from a pool for the copy stay with it.
    EXPECT_EQ(letter.GetNode().Parent(), &tile.GetNode());
    EXPECT_TRUE(part.IsDescendantOf(tile.GetNode()));
}
