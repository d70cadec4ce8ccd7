#include "app/developer/cheats/CheatDialogPage.h"

#include "kit/widgets/panels/List.h"

CheatDialogPage& CheatDialogPage::Build(Node& parent, std::string name)
{
    Node& node = AddList(parent, Place::Fill(), 20, {.Left = 0, .Top = 8, .Right = 0, .Bottom = 24}).GetNode();
    node.SetName("Page");
    return node.Add<CheatDialogPage>(std::move(name));
}

Node& CheatDialogPage::AddViewCard(const std::string& name, const std::string& title)
{
    Node& card = AddImage(Find<ScrollView>()->Content(), Place::TopRow(0), "panels/plain", Colors::TileWater).GetNode();
    card.SetName(name);
    card.Add<VerticalGroup>(
        LineSettings{.Margins = {32, 20, 28, 20}, .Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    CheatRows(card).Heading(title);
    return card;
}

void CheatDialogPage::UpdateCheatsViews()
{
    const std::vector<ICheatsView*> views = GetNode().FindAllInSubtree<ICheatsView>();
    _cheatsViews.assign(views.begin(), views.end());
}

void CheatDialogPage::Initialize()
{
    for (const auto& view : _cheatsViews)
        Guarded("cheat view", [&] { view->Initialize(); });
    SetSelected(false);
}

void CheatDialogPage::Setup()
{
    for (const auto& view : _cheatsViews)
        Guarded("cheat view", [&] { view->Setup(); });
}

CheatDialogPage& CheatDialogPageController::AddPage(std::string name)
{
    CheatDialogPage& page = CheatDialogPage::Build(GetNode(), std::move(name));
    _pages.emplace_back(&page);
    return page;
}

void CheatDialogPageController::InitializePages()
{
    for (const auto& page : _pages)
        page->Initialize();
    SetupDropdown();
    ChangePage(_currentPageId);
}

void CheatDialogPageController::SetupPages()
{
    for (const auto& page : _pages)
        page->Setup();
}

void CheatDialogPageController::SetupDropdown()
{
    std::vector<std::string> names;
    for (const auto& page : _pages)
        names.push_back(page->Name());
    _pagesDropdown->SetOptions(std::move(names));
    _pagesDropdown->OnValueChanged.Add(this, &CheatDialogPageController::ChangePage);
}

void CheatDialogPageController::ChangePage(int pageId)
{
    _currentPageId = pageId;
    if (_currentPage)
        _currentPage->SetSelected(false);
    _currentPage = _pages.at(size_t(pageId));
    _currentPage->SetSelected(true);
}
