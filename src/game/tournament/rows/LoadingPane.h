#pragma once

#include "engine/nodes/Component.h"
#include "game/tournament/rows/RankList.h"
#include "kit/widgets/Shapes.h"

// Empty rows that pulse while a list is loading.
class LoadingPane : public Component
{
public:
    // It starts switched off.
    static LoadingPane& Build(Node& column)
    {
        constexpr int rows = 5;
        Node& node = column.AddNode("LoadingPane", Place::TopRow(0, RankListTop));
        for (int i = 0; i < rows; ++i)
            AddImage(node, RankRowPlace(i), "panels/plain", Colors::Paper.WithAlpha(1 - float(i) / rows));
        node.SetActive(false);
        return node.Add<LoadingPane>();
    }

    void OnEnable() override { _seconds = 0; }
    void OnUpdate(float seconds) override { GetNode().SetOpacity(0.55f + 0.25f * std::cos((_seconds += seconds) * 5)); }

private:
    float _seconds = 0;
};
