namespace HV;

/// <summary>A line of the club's books.</summary>
public sealed class BookRow : Component
{
    public StringID itemName = null!;
    public Label value = null!;

    /// <summary>As long as the amount is large.</summary>
    public Image share = null!;

    public void Show(int amount, int largest)
    {
        value.text = Coins.Signed(amount);
        share.fillAmount = (float)amount / Math.Max(largest, 1);
    }
}
