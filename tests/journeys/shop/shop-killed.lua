-- Killed at any frame of a purchase, on any screen, a player who has paid gets the goods once, and one who has not gets
-- none.
require "way/sellers"

-- Everything that a purchase can change, as one text.
local function holdings()
    return ledger() .. " | " .. belongings() .. " " .. (saved "_RewardRoadStep" or 0) .. " " .. (saved "_NoAds" or 0)
end

for _, seller in ipairs(sellers) do
    beginAtSellers()
    dismiss()
    if seller.button == "BonusButton" then
        play()
        dismiss()
    end
    seller.open()
    run(1)
    local unpaid = holdings()
    keepMoments(1)
    tapSoon(seller.button)
    tapSoon "PayButton"
    run(0.5)
    local paid = holdings()
    check(paid:find "finished" and paid:match "|.*" ~= unpaid:match "|.*" and moments() >= 3, paid)
    for moment in eachKill() do
        run(0.5)
        check(holdings() == unpaid or holdings() == paid, seller.button .. " " .. moment .. ": " .. holdings())
    end
end
