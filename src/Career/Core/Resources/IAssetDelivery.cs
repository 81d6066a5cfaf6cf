namespace HV;

public enum PackStatus { Pending, WaitingForWifi, Delivered, Failed }

/// <summary>A pack on its way; it is asked once a frame.</summary>
public interface IPackRequest
{
    PackStatus Status { get; }

    /// <summary>Why it failed.</summary>
    string Error { get; }
}

/// <summary>Brings content that is not part of the installed game.</summary>
public interface IAssetDelivery
{
    IPackRequest Request(string pack);

    /// <summary>Asks the user whether a pack may come over a connection that he pays for; it ends with his answer.</summary>
    IEnumerator AskForMobileData();

    /// <summary>The asset folder that holds a delivered pack, null when it can't be used.</summary>
    string? Open(string pack);
}
