#pragma once

#include "game/levels/selection/ILevelResolveContext.h"

// A value that scripts can read under its name. Features bind theirs.
class ILuaDimension
{
public:
    virtual ~ILuaDimension() = default;
    virtual std::string GetName() const = 0;
    virtual Json Get() const = 0;
};

// What scripts can read of a list of such values: as they were at the last update. Two of one name are an error.
template <class Dimension>
class LuaDimensionProvider : public Object, public ILevelResolveContext
{
public:
    explicit LuaDimensionProvider(std::vector<Dimension*> dimensions) : _dimensions(std::move(dimensions))
    {
        UpdateDimensions();
    }

    void UpdateDimensions()
    {
        Dimensions values;
        for (const Dimension* dimension : _dimensions)
            values.Add(dimension->GetName(), dimension->Get());
        _values = std::move(values);
    }

    Dimensions GetDimensionsMap() override { return _values; }

private:
    const std::vector<Dimension*> _dimensions;
    Dimensions _values;
};
