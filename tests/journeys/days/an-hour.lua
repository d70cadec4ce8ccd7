-- An hour of play without a break, twice through all languages: the game does not take more and more memory.
start{saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)

local function playLevel(number)
    dismiss()
    -- Every third level, the player also finds an extra word.
    local word = number % 3 == 0 and extra()
    if word then
        swipe(word)
        run(3)
        if visible "ExtraWords.Tutorial" then
            tap "BlackScreen"
            run(0.5)
        end
    end
    local before = level()
    solve()
    local function hasBegun() return level() == before + 1 and #words() > 0 end
    runUntil(function() return visible "ContinueButton" or hasBegun() end, 9)
    if not hasBegun() then
        run(2)
        dismiss()
        tap "ContinueButton"
        runUntil(hasBegun, 3)
    end
    run(18)
end

local before
for round = 1, 2 do
    for _, code in ipairs{"en", "de", "fr", "es", "it", "pt", "ru", "uk"} do
        language(code)
        run(1)
        dismiss()
        play()
        for number = 1, 8 do playLevel(number) end
    end
    before = before or memory()
end
check(memory() < before + 2, "the memory grows from " .. before .. " to " .. memory() .. " MB")
