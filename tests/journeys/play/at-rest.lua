-- An idle screen costs almost nothing: only its small idle animations are drawn, and only what checks the clock once a
-- second allocates memory. In the cove, the money box is moving.
require "way/veteran"

local function checkIdle(name, picturesASecond)
    run(4)
    local frames = rest(4)
    check(frames.changed <= 4 * picturesASecond, name .. " is drawn in " .. frames.changed .. " frames of 240")
    check(frames.asking <= 24, name .. " asks for memory in " .. frames.asking .. " frames of 240")
end

comeBack(59, {size = "270x480", saved = {_StoredMoneyBoxCoins = protected(310)}})
dismiss()
tapSoon "NavBar/Main"
dismiss()
check(visible "MoneyBox")
checkIdle("the cove", 15)
play()
dismiss()
-- A hand points at the helm until the player has opened it.
tapSoon "RouletteButton"
dismiss()
checkIdle("a level", 0)
