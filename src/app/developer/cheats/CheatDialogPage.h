#pragma once

#include "app/developer/cheats/CheatsView.h"

class ICheatDialogPage
{
public:
    virtual ~ICheatDialogPage() = default;
    virtual const std::string& Name() const = 0;
    virtual void SetSelected(bool isSelected) = 0;
    virtual void Initialize() = 0;
    virtual void Setup() = 0;
};

// A scrolling list of views. When a view fails, its error is logged and the others still work.
class CheatDialogPage : public Component, public ICheatDialogPage
{
public:
    static CheatDialogPage& Build(Node& parent, std::string name);
    explicit CheatDialogPage(std::string name) : _name(std::move(name)) {}

    // Adds a view on a card with this title. The card's node is named after the view's class.
    template <class View, class... Arguments>
    View& AddView(const std::string& title, Arguments... arguments)
    {
        View& view = AddViewCard(std::string(TypeName<View>()), title).template Add<View>(arguments...);
        _cheatsViews.emplace_back(&view);
        return view;
    }
    // Replaces the list of views with all that are on nodes below the page.
    void UpdateCheatsViews();

    const std::string& Name() const override { return _name; }
    void SetSelected(bool isSelected) override { GetNode().SetActive(isSelected); }
    void Initialize() override;
    void Setup() override;

private:
    Node& AddViewCard(const std::string& name, const std::string& title);

    std::string _name;
    std::vector<Ref<ICheatsView>> _cheatsViews;
};

// Shows the page that is selected in the dropdown.
class CheatDialogPageController : public Component
{
public:
    explicit CheatDialogPageController(Dropdown& pagesDropdown) : _pagesDropdown(pagesDropdown) {}

    CheatDialogPage& AddPage(std::string name);
    void InitializePages();
    void SetupPages();

private:
    void SetupDropdown();
    void ChangePage(int pageId);

    Ref<Dropdown> _pagesDropdown;
    std::vector<Ref<ICheatDialogPage>> _pages;
    int _currentPageId = 0;
    Ref<ICheatDialogPage> _currentPage;
};
