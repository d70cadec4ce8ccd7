-- Whatever random input does, the game goes on, and the next player can play normally.
local function findWayBack()
    resize "1080x1920"
    run(12)
    for _ = 1, 12 do
        dismiss()
        if screen() == "menu" then break end
        if visible "ContinueButton" then tap "ContinueButton" run(3) end
        back()
        run(1.5)
    end
    tab "Main"
    run(1)
    dismiss()
    tap "PlayButton"
    run(3)
    dismiss()
    local before = level()
    solve()
    run(6)
    dismiss()
    if visible "ContinueButton" then
        tap "ContinueButton"
        run(3)
    end
    check(level() == before + 1, "level " .. before .. " does not end")
end

local stations = {
    splash = function() end,
    menu = function() run(3) end,
    level = function()
        run(3)
        dismiss()
        play()
    end,
    finish = function()
        run(3)
        dismiss()
        play()
        solve()
        run(1.5)
    end,
}
local saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _l_TotalLevelId_en = "VGVzc2FDb3ZlMSM2MA=="}
for seed = 1, 3 do
    for name, goTo in pairs(stations) do
        start{saved = saved}
        goTo()
        fumble(100, seed)
        for _, message in ipairs(exceptions()) do check(false, name .. " " .. seed .. ": " .. message) end
        local isBack, reason = pcall(findWayBack)
        check(isBack, name .. " " .. seed .. ": " .. tostring(reason))
    end
end
