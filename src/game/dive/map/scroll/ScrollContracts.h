#pragma once

#include "base/collections/Search.h"
#include "base/geometry/Geometry.h"
#include "base/objects/Object.h"

class Node;

// A scroll position is minus the y of the content: 0 at the top, negative further down.

// Where an item is, measured from the upper left corner of the content.
struct ScrollItemTransform
{
    Vec2 Position;
    // 0 for an item that counts as a point.
    float Height = 0;

    float OffsetY() const { return Position.Y; }
    float EndY() const { return Position.Y - Height; }

    static ScrollItemTransform NonSized(Vec2 position) { return {position}; }
    static ScrollItemTransform Sized(float offsetY, float height) { return {{0, offsetY}, height}; }
    ScrollItemTransform WithHeight(float height) const { return {Position, height}; }
};

// The first and the last item that a layer shows.
struct VisibleItemsRange
{
    int MinVisibleItem = 0;
    int MaxVisibleItem = 0;

    static VisibleItemsRange OneItem(int index) { return {index, index}; }
    void IncreaseMin() { ++MinVisibleItem; }
    void DecreaseMax() { --MaxVisibleItem; }
    bool operator==(const VisibleItemsRange&) const = default;
};

struct IScrollModel
{
    ScrollItemTransform ItemTransform;
};

struct IScrollView
{
    // The index of the model that the view shows.
    int ScrollIndex = 0;
};

template <class T>
class IScrollItemsSource
{
public:
    virtual ~IScrollItemsSource() = default;

    virtual int ItemsCount() const = 0;
    virtual void Initialize(Vec2 /*contentSize*/) {}
    virtual int GetStartItemIndex(float position) const = 0;
    virtual T GetModel(int index) const = 0;
};

template <class T>
class IScrollItemsGenerator
{
public:
    virtual ~IScrollItemsGenerator() = default;

    virtual std::vector<T> GenerateItems(Vec2 contentSize) = 0;
};

template <class TModel, class TView>
class IScrollViewFactory
{
public:
    virtual ~IScrollViewFactory() = default;

    virtual TView& CreateView(const TModel& model, Node& parent) = 0;
};

class IScrollController
{
public:
    virtual ~IScrollController() = default;

    virtual void HandleScroll(float position) = 0;
};

class IItemsScrollController : public IScrollController
{
public:
    virtual void Initialize(float viewportHeight, Vec2 contentSize) = 0;
    virtual void SpawnStartItems(float position) = 0;
    virtual void ClearItems() = 0;
};

// Generates its models once, and again only if the size of the content changes.
template <class T>
class GeneratingScrollItemsSource : public Object, public IScrollItemsSource<T>
{
public:
    explicit GeneratingScrollItemsSource(IScrollItemsGenerator<T>& generator) : _generator(generator) {}

    void Initialize(Vec2 contentSize) override
    {
        if (std::exchange(_contentSize, contentSize) != contentSize)
            _models = _generator.GenerateItems(contentSize);
    }

    int ItemsCount() const override { return int(_models.size()); }
    T GetModel(int index) const override { return _models.at(size_t(index)); }

    int GetStartItemIndex(float position) const override
    {
        return ArgMin(
            _models, [&](const T& model) { return std::abs(double(model.ItemTransform.OffsetY()) - position); });
    }

private:
    IScrollItemsGenerator<T>& _generator;
    Vec2 _contentSize;
    std::vector<T> _models;
};
