-- A screen at rest is free of cost: only idle life is drawn, and only what looks at the clock once a second asks for
-- memory. The money box sways meanwhile.
require "way/veteran"

local function expect(name, picturesASecond)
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
expect("the cove", 15)
play()
dismiss()
-- Until the helm has been seen, a hand points at it.
tapSoon "RouletteButton"
dismiss()
expect("a level", 0)
