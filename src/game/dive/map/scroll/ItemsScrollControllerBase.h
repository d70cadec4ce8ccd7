#pragma once

#include "engine/nodes/Component.h"
#include "engine/nodes/Node.h"
#include "engine/pools/ObjectsPool.h"
#include "game/dive/map/scroll/ScrollContracts.h"

// The pool for views of scrolled items. Unlike flying effects, they can stay in use for as long as their screen exists.
class ScrollViewsPool : public BaseObjectsPool<PoolableObject>
{
};

// Reacts to views that a layer adds and removes. Belongs on the node of the layer.
template <class TView>
class ScrollItemLifecycleInterceptor : public Component
{
public:
    void InterceptSpawning(TView& view)
    {
        VisibleItems.push_back(&view);
        OnSpawnIntercepted(view);
    }

    // Called when the view has been returned to its pool.
    void InterceptRemoving(TView& view)
    {
        std::erase(VisibleItems, &view);
        OnRemoveIntercepted(view);
    }

protected:
    virtual void OnSpawnIntercepted(TView&) {}
    virtual void OnRemoveIntercepted(TView&) {}

    // The visible view whose member has this value, or null.
    TView* FindVisible(int TView::* member, int value) const
    {
        const auto found = std::ranges::find(VisibleItems, value, member);
        return found == VisibleItems.end() ? nullptr : *found;
    }

    std::vector<TView*> VisibleItems;
};

// Reacts when a layer shows other items than before. Belongs on the node of the layer.
class ScrollRebuildingInterceptor : public Component
{
public:
    virtual void InterceptRebuilding(VisibleItemsRange newRange, float position) = 0;
};

// One layer of very tall content. Only items in or near the viewport have views, which are children of the layer's
// node.
template <class TModel, class TView>
class ItemsScrollControllerBase : public Component, public IItemsScrollController
{
public:
    // Items also have views within this distance above and below the viewport.
    explicit ItemsScrollControllerBase(float offsetFromScreenSides) : _offsetFromScreenSides(offsetFromScreenSides) {}

    void OnCreate() override
    {
        _lifecycleInterceptors = GetNode().template FindAllInSubtree<ScrollItemLifecycleInterceptor<TView>>();
        _rebuildingInterceptors = GetNode().template FindAllInSubtree<ScrollRebuildingInterceptor>();
    }

    void Initialize(float viewportHeight, Vec2 contentSize) override
    {
        _viewportHeight = viewportHeight;
        _source->Initialize(contentSize);
    }

    void SpawnStartItems(float position) override
    {
        if (_source->ItemsCount() == 0)
            return;
        const int start = _source->GetStartItemIndex(position);
        _range = VisibleItemsRange::OneItem(start);
        Spawn(start);
        UpdateItems(position);
    }

    void HandleScroll(float position) override
    {
        for (size_t i = _views.size(); i-- > 0;)
            if (CanRemoveItem(_views[i]->GetNode(), position))
                Remove(*_views[i]);
        UpdateItems(position);
    }

    void ClearItems() override
    {
        while (!_views.empty())
            Release(*_views.back());
        _range = _announcedRange = {};
    }

protected:
    virtual bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const = 0;
    virtual bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const = 0;
    virtual bool CanRemoveItem(const Node& view, float position) const = 0;

    float SpawnAreaTop(float position) const { return position + _offsetFromScreenSides; }
    float SpawnAreaBottom(float position) const { return GetMaxScreenPosition(position) - _offsetFromScreenSides; }
    // The lower edge of the viewport.
    float GetMaxScreenPosition(float position) const { return position - _viewportHeight; }

private:
    void UpdateItems(float position)
    {
        const auto item = [this](int index) { return _source->GetModel(index).ItemTransform; };
        while (_range.MinVisibleItem > 0 && CanSpawnUpperItem(item(_range.MinVisibleItem - 1), position))
            Spawn(--_range.MinVisibleItem).GetNode().MoveToBack();
        while (_range.MaxVisibleItem + 1 < _source->ItemsCount() &&
               CanSpawnBottomItem(item(_range.MaxVisibleItem + 1), position))
            Spawn(++_range.MaxVisibleItem);

        if (!_views.empty() && std::exchange(_announcedRange, _range) != _range)
            for (ScrollRebuildingInterceptor* interceptor : _rebuildingInterceptors)
                interceptor->InterceptRebuilding(_range, position);
    }

    TView& Spawn(int index)
    {
        for (TView* view : _views)
            if (view->ScrollIndex == index)
                return *view;
        TView& view = _factory->CreateView(_source->GetModel(index), GetNode());
        view.ScrollIndex = index;
        _views.push_back(&view);
        for (auto* interceptor : _lifecycleInterceptors)
            interceptor->InterceptSpawning(view);
        return view;
    }

    // Removes views only at the two ends, so that there is never a gap between the visible items.
    void Remove(TView& view)
    {
        if (view.ScrollIndex == _range.MaxVisibleItem)
            _range.DecreaseMax();
        else if (view.ScrollIndex == _range.MinVisibleItem)
            _range.IncreaseMin();
        else
            return;
        Release(view);
    }

    void Release(TView& view)
    {
        std::erase(_views, &view);
        _pool->ReturnToPool(view);
        for (auto* interceptor : _lifecycleInterceptors)
            interceptor->InterceptRemoving(view);
    }

    Service<ScrollViewsPool> _pool;
    Service<IScrollViewFactory<TModel, TView>> _factory;
    Service<IScrollItemsSource<TModel>> _source;
    std::vector<ScrollItemLifecycleInterceptor<TView>*> _lifecycleInterceptors;
    std::vector<ScrollRebuildingInterceptor*> _rebuildingInterceptors;
    const float _offsetFromScreenSides;
    float _viewportHeight = 0;
    // Oldest first.
    std::vector<TView*> _views;
    VisibleItemsRange _range;
    VisibleItemsRange _announcedRange;
};

// A layer whose items count as points. Each test for new items checks only one edge, so that the layer also fills up
// after a jump.
template <class TModel, class TView>
class ItemsNonSizedScrollControllerBase : public ItemsScrollControllerBase<TModel, TView>
{
public:
    using ItemsScrollControllerBase<TModel, TView>::ItemsScrollControllerBase;

protected:
    bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const override
    {
        return item.OffsetY() < this->SpawnAreaTop(position);
    }

    bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const override
    {
        return item.OffsetY() > this->SpawnAreaBottom(position);
    }

    bool CanRemoveItem(const Node& view, float position) const override
    {
        return view.Position().Y > this->SpawnAreaTop(position) || view.Position().Y < this->SpawnAreaBottom(position);
    }
};

// A layer whose items have a height, and extend down from their positions.
template <class TModel, class TView>
class ItemsSizedScrollControllerBase : public ItemsScrollControllerBase<TModel, TView>
{
public:
    using ItemsScrollControllerBase<TModel, TView>::ItemsScrollControllerBase;

protected:
    bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const override
    {
        return IsInSpawnArea(item.EndY(), position);
    }
    bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const override
    {
        return IsInSpawnArea(item.OffsetY(), position);
    }

    bool CanRemoveItem(const Node& view, float position) const override
    {
        return view.Position().Y - view.Size().Y > this->SpawnAreaTop(position) ||
               view.Position().Y < this->SpawnAreaBottom(position);
    }

private:
    bool IsInSpawnArea(float y, float position) const
    {
        return this->SpawnAreaBottom(position) < y && y < this->SpawnAreaTop(position);
    }
};
