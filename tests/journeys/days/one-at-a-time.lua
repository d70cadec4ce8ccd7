-- Whenever a new player first goes back to the cove, no more than two dialogs greet him, and the welcome gift comes.
require "way/days"

for _, levels in ipairs(long() and {6, 9, 13, 14, 15, 19} or {9, 15}) do
    start{date = dayAt(1)}
    reach(levels + 1)
    local hasGift = false
    for _ = 1, 2 do
        sights = {}
        tapSoon "BackButton"
        run(3)
        dismiss()
        local met = {}
        for _, sight in ipairs(sights) do
            for _, name in ipairs(sight.names) do met[#met + 1] = name:find "Dialog" and name or nil end
        end
        local all = table.concat(met, " ")
        check(#met <= 2, "after level " .. levels .. ": " .. all)
        hasGift = hasGift or all:find "WelcomeGift"
        tapSoon "NavBar/Main"
        play()
        reach(level() + 1)
    end
    check(hasGift, "no welcome gift after level " .. levels)
end
