#include "game/advertising/house/MediationDebugger.h"

#include "engine/layout/SafeArea.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/List.h"

void MediationDebugger::Build(Node& root)
{
    Node& node = AddColorRect(root, Place::Fill(), Colors::Foam).GetNode();
    node.SetName("MediationDebugger");
    Node& safe = node.AddNode("SafeArea").Add<SafeAreaFitter>().GetNode();
    AddLabel(safe, Place::TopRow(112, 64, 40, 192), Style::Title, "", Colors::Ink, AlignX::Left).SetText("Mediation");

    Button& close = AddIconButton(safe, Place::TopRight({112, 112}, 40, 64), "glyphs/close", Colors::CoralDeep, 52);
    close.GetNode().SetName("CloseButton");
    close.OnClick.Add(this, &MediationDebugger::Close);

    ScrollView& list = AddList(safe, Place::Fill(40, 200, 40, 40), 4);
    for (const std::string& line : _lines)
    {
        Label& label = AddLabel(list.Content(), Place::TopRow(52), Style::SecondLine, "", Colors::Ink, AlignX::Left);
        label.GetNode().SetName("Line");
        label.SetText(line);
    }
}
