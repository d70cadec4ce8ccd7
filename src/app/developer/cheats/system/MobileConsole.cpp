#include "app/developer/cheats/system/MobileConsole.h"

#include "base/log/RecentLog.h"
#include "base/text/Split.h"
#include "engine/controls/ClickArea.h"
#include "kit/widgets/panels/LongText.h"

MobileConsole& MobileConsole::Build(Node& parent)
{
    Node& node = parent.AddNode("SimpleConsole", Place::Stretch({0, 0}, {1, 0.3f}));
    node.SetActive(false);
    return node.Add<MobileConsole>();
}

void MobileConsole::SetVisible(bool isVisible)
{
    if (!_lines)
    {
        GetNode().SetLayer(Layer::Loading, 1000);
        GetNode().Add<ClickArea>();
        AddColorRect(GetNode(), Place::Fill(), Colors::Navy);
        _lines = AddLongText(GetNode(), Place::Fill(24, 16, 24, 24), DefaultFontAsset, Colors::Foam);
    }
    GetNode().SetActive(isVisible);
}

// Scrolls to new lines only if the end is visible, so that older lines can be read in peace.
void MobileConsole::OnLateUpdate()
{
    const uint64_t count = RecentLog::Count();
    if (std::exchange(_shownCount, count) == count)
        return;
    const bool follows = _lines->IsAtEnd();
    _lines->SetText(Join(RecentLog::Lines(), "\n"));
    if (follows)
        _lines->ScrollToEnd();
}
